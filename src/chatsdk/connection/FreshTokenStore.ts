import { now } from "src/core";
import { NexilClientConfig } from "../config";
import type { TokenRecord } from "../types";

const LONGEST_PAUSE = 64_000;

/** 1, 2, 4 … 64 seconds. */
export const getDoubledPause = (times: number) => Math.min(2 ** times * 1000, LONGEST_PAUSE);

/** As a share of a token's life. With more, a short-lived token would have to be replaced as soon as it came. */
const LARGEST_MARGIN = 1 / 4;

/** Knows which token is in use, until when, and what the server said to it. */
export class FreshTokenStore {
  lastUsedToken?: TokenRecord;
  lastRejectedToken?: TokenRecord;
  lastUsedTokenExpiration?: number;
  /** Milliseconds that were left of it when it was new. */
  private lastUsedTokenLife = 0;
  lastUsedAttempts = 0;
  private rejectionsInARow = 0;
  private lastRejectedAt = 0;

  reset(): void {
    this.adopt(undefined);
    this.markAsAccepted();
  }

  isRejected(): boolean {
    const rejected = this.lastRejectedToken?.accessToken;
    return Boolean(rejected) && rejected === this.lastUsedToken?.accessToken;
  }

  isStillValid(): boolean {
    return !this.isRejected() && !this.endsWithin(NexilClientConfig.get().tokenExpiredInterval);
  }

  isValidLongTerm(): boolean {
    return this.isStillValid() && !this.endsWithin(NexilClientConfig.get().tokenExpiresSoonInterval);
  }

  markAsRejected(): void {
    if (this.lastUsedToken) {
      this.lastRejectedToken = this.lastUsedToken;
      this.rejectionsInARow += 1;
      this.lastRejectedAt = performance.now();
      this.adopt(undefined);
    }
  }

  markAsUsed(): void {
    this.lastUsedAttempts += 1;
  }

  markAsAccepted(): void {
    this.lastRejectedToken = undefined;
    this.lastUsedAttempts = 0;
    this.rejectionsInARow = 0;
    this.lastRejectedAt = 0;
  }

  /** Milliseconds until the app may be asked for another token: a server that refuses them all must not cost a refresh a second. */
  getRemainingPause(): number {
    const pause = this.rejectionsInARow > 1 ? getDoubledPause(this.rejectionsInARow - 1) : 0;
    return Math.max(0, this.lastRejectedAt + pause - performance.now());
  }

  /** A getter that fails counts as having no token at present. */
  async getToken(): Promise<TokenRecord | undefined> {
    let record: TokenRecord | undefined;
    try {
      record = await NexilClientConfig.get().getToken?.();
    } catch {
      return undefined;
    }
    const token = record?.accessToken ? record : undefined;
    if (token?.accessToken !== this.lastUsedToken?.accessToken) {
      this.adopt(token);
    }
    return token;
  }

  async hasTokenChanged(): Promise<boolean> {
    const before = this.lastUsedToken?.accessToken;
    return (await this.getToken())?.accessToken !== before;
  }

  updateTokenExpiration(expiresIn?: number): void {
    if (expiresIn) {
      this.lastUsedTokenExpiration = now() + expiresIn;
      this.lastUsedTokenLife = Math.max(this.lastUsedTokenLife, expiresIn);
    }
  }

  private endsWithin(interval: number): boolean {
    const margin = Math.min(interval, this.lastUsedTokenLife * LARGEST_MARGIN);
    return this.lastUsedTokenExpiration !== undefined && this.lastUsedTokenExpiration < now() + margin;
  }

  private adopt(token: TokenRecord | undefined): void {
    this.lastUsedToken = token;
    this.lastUsedAttempts = 0;
    this.lastUsedTokenExpiration = undefined;
    this.lastUsedTokenLife = 0;
  }
}
