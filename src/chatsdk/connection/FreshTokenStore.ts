import { NexilClientConfig } from "../config";
import type { TokenRecord } from "../types";

const LONGEST_PAUSE = 64_000;

/** 1, 2, 4 … 64 seconds. */
export const getDoubledPause = (times: number) => Math.min(2 ** times * 1000, LONGEST_PAUSE);

const endsWithin = (expiration: number | undefined, interval: number) =>
  expiration !== undefined && expiration < Date.now() + interval;

export const TokenHelpers = {
  isExpired: (expiration?: number) => endsWithin(expiration, NexilClientConfig.get().tokenExpiredInterval),
  expiresSoon: (expiration?: number) =>
    endsWithin(expiration, NexilClientConfig.get().tokenExpiresSoonInterval),
};

/** Knows which token is in use, until when, and what the server said to it. */
export class FreshTokenStore {
  lastUsedToken?: TokenRecord;
  lastRejectedToken?: TokenRecord;
  lastUsedTokenExpiration?: number;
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
    return !this.isRejected() && !TokenHelpers.isExpired(this.lastUsedTokenExpiration);
  }

  isValidLongTerm(): boolean {
    return this.isStillValid() && !TokenHelpers.expiresSoon(this.lastUsedTokenExpiration);
  }

  markAsRejected(): void {
    if (this.lastUsedToken) {
      this.lastRejectedToken = this.lastUsedToken;
      this.rejectionsInARow += 1;
      this.lastRejectedAt = Date.now();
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
  }

  /** Milliseconds until the app may be asked for another token: a server that refuses them all must not cost a refresh a second. */
  getRemainingPause(): number {
    const pause = this.rejectionsInARow > 1 ? getDoubledPause(this.rejectionsInARow - 1) : 0;
    return Math.max(0, this.lastRejectedAt + pause - Date.now());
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
      this.lastUsedTokenExpiration = Date.now() + expiresIn;
    }
  }

  private adopt(token: TokenRecord | undefined): void {
    this.lastUsedToken = token;
    this.lastUsedAttempts = 0;
    this.lastUsedTokenExpiration = undefined;
  }
}
