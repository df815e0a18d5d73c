/*
 * Keeps push devices in the store, and sent messages, unconfirmed messages and open connections in
 * memory. A sent message joins each device's queue and goes out on its open lines; the device's
 * answer with the message's id takes it off the queue, and connecting sends whatever is left.
 */
import { createHash, randomUUID } from "node:crypto";
import type { WebSocket } from "ws";
import type { Store, Table } from "../store/index.ts";
import type { PushDevice, PushMessage, PushService } from "./types.ts";

const KEPT = 500;

/** Brings messages to devices. What a device has not confirmed waits for its next connection. */
export class PushServer {
  readonly devices: Table<PushDevice>;
  #messages: PushMessage[] = [];
  readonly #waiting = new Map<string, PushMessage[]>();
  readonly #lines = new Map<string, Set<WebSocket>>();

  constructor(store: Store) {
    this.devices = store.table<PushDevice>("pushDevices");
  }

  /** A device always gets the same token. */
  createToken(service: PushService, device: string): string {
    const id = createHash("sha256").update(`${service}/${device}`).digest("hex");
    // An existing device is left as it is, since writing it again would wipe its user and
    // language.
    if (!this.devices.get(id)) {
      this.devices.put({ id, service, userExternalID: null, language: null });
    }
    return id;
  }

  messages(): readonly PushMessage[] {
    return this.#messages;
  }

  message(id: string): PushMessage | undefined {
    return this.#messages.find((message) => message.id === id);
  }

  isConnected(token: string): boolean {
    return this.#lines.has(token);
  }

  connect(token: string, line: WebSocket): void {
    const lines = this.#lines.get(token) ?? new Set();
    this.#lines.set(token, lines.add(line));
    line.on("close", () => {
      lines.delete(line);
      // isConnected only asks whether the token has an entry, so an emptied set must go.
      if (lines.size === 0) {
        this.#lines.delete(token);
      }
    });
    line.on("message", (text) => {
      const { received } = JSON.parse(String(text)) as { received?: string };
      this.#waiting.set(
        token,
        (this.#waiting.get(token) ?? []).filter(({ id }) => id !== received),
      );
    });
    // Includes messages that went out earlier without being confirmed, so a device can get the
    // same id twice.
    for (const message of this.#waiting.get(token) ?? []) {
      line.send(JSON.stringify(message));
    }
  }

  /** Each device gets it from its own service. */
  send(message: Omit<PushMessage, "id">, devices: readonly PushDevice[]): PushMessage {
    const sent = { ...message, id: randomUUID() };
    // Bounds the history alone: the 501st message drops the first from it, but not from a device's
    // queue.
    this.#messages = [...this.#messages, sent].slice(-KEPT);
    for (const { id: token, service } of devices) {
      const own = { ...sent, service };
      this.#waiting.set(token, [...(this.#waiting.get(token) ?? []), own]);
      for (const line of this.#lines.get(token) ?? []) {
        line.send(JSON.stringify(own));
      }
    }
    return sent;
  }
}
