import { now } from "src/core";
import { NexilClientConfig } from "../config";
import { NexilConnectionEvent, type SubscriptionMode } from "../constants";
import { ProgrammingError } from "../errors";
import { FreshTokenStore, getDoubledPause } from "./FreshTokenStore";
import { NexilConnection, type OnEvent } from "./NexilConnection";
import { RpcLogger } from "./RpcLogger";

const WAIT_FOR_TOKEN = 1000;

interface Run {
  connection: NexilConnection;
  onEvent: OnEvent;
}

/** Keeps the connection up and its token fresh. It only asks: the store connects, and the app fetches tokens. */
export class SocketManager {
  static readonly instance = new SocketManager();

  readonly tokenStore = new FreshTokenStore();
  /** From `init` until `destroy`. */
  private run?: Run;
  private keepConnectedTimer?: ReturnType<typeof setTimeout>;
  private readonly logger = new RpcLogger(["NexilConnect"]);

  get initialized(): boolean {
    return this.run !== undefined;
  }

  get connected(): boolean {
    return this.run?.connection.connected ?? false;
  }

  get connecting(): boolean {
    return this.run?.connection.connecting ?? false;
  }

  async init({ onEvent }: { onEvent: OnEvent }): Promise<void> {
    if (this.run) {
      throw new ProgrammingError("Already initialized nexil connection.");
    }
    this.run = { onEvent, connection: new NexilConnection(this.tokenStore, onEvent) };
    await this.keepConnected();
  }

  destroy(): void {
    const { run } = this;
    this.run = undefined;
    clearTimeout(this.keepConnectedTimer);
    this.tokenStore.reset();
    run?.connection.destroy();
  }

  async connect(mode: SubscriptionMode): Promise<void> {
    if (!this.run) {
      throw new Error("Attempting connection before initialization.");
    }
    if (!this.connected && !this.connecting) {
      await this.run.connection.connect(mode);
    }
  }

  getConnectedSocket(): NexilConnection | undefined {
    return this.connected ? this.run?.connection : undefined;
  }

  /** One check. However it ends, the next one is scheduled. */
  async keepConnected(): Promise<void> {
    const { run } = this;
    if (!run) {
      return;
    }
    let delay: number | undefined;
    try {
      delay = await this.check(run);
    } catch (error) {
      this.logger.logError(error);
      await run.onEvent({ event: NexilConnectionEvent.CONNECTION_ERROR, data: { error } });
    } finally {
      if (this.run === run) {
        this.runLoop(delay);
      }
    }
  }

  computeBackoffDelay(): number {
    const attempt = this.tokenStore.lastUsedAttempts;
    const max = getDoubledPause(attempt);
    const min = attempt > 0 ? 1000 : 0;
    const delay = Math.floor(Math.random() * (max - min + 1) + min);
    this.logger.logWithPrefix(["backoff"], { min, max, delay, attempt });
    return delay;
  }

  private runLoop(delay = NexilClientConfig.get().checkConnectionInterval): void {
    clearTimeout(this.keepConnectedTimer);
    this.keepConnectedTimer = setTimeout(() => void this.keepConnected(), delay);
    this.logger.log("Checking connection in", delay / 1000, "seconds");
  }

  /** Answers the delay until the next check, when that is not the usual one. */
  private async check(run: Run): Promise<number | undefined> {
    if (this.connecting) {
      this.logger.log("Connection already in progress, skipping execution");
      return undefined;
    }
    const hasChanged = await this.tokenStore.hasTokenChanged();
    if (this.run !== run) {
      return undefined;
    }
    if (!this.tokenStore.isValidLongTerm()) {
      return this.askForToken(run);
    }
    if (this.connected && !hasChanged) {
      return undefined;
    }
    await run.onEvent({ event: NexilConnectionEvent.AUTH_REFRESH_USE });
    if (hasChanged) {
      this.logger.log("Found token has changed. Will refresh.");
      return undefined;
    }
    this.logger.log("Found connection down while token still valid. Will reconnect.");
    return this.computeBackoffDelay();
  }

  private async askForToken({ onEvent }: Run): Promise<number> {
    const pause = this.tokenStore.getRemainingPause();
    if (pause > 0) {
      return pause;
    }
    const expiration = this.tokenStore.lastUsedTokenExpiration;
    this.logger.log("Need new token. Asking app to generate one.", {
      expiresIn: expiration && (expiration - now()) / 1000,
    });
    await onEvent({ event: NexilConnectionEvent.AUTH_REFRESH_FETCH });
    return WAIT_FOR_TOKEN;
  }
}
