import type { UserDetails } from "src/domain";
import { ProgrammingError } from "./errors";
import type { ChatAd, StorageBucket, TokenRecord } from "./types";
import { filterOutUndefinedProperties } from "./utils";

/** Durations are in milliseconds. */
const DEFAULTS = {
  rootStoreKey: "nexil",
  adsCacheDuration: 900_000,
  contactsCacheDuration: 3_600_000,
  rpcLoggingEnabled: false,
  checkConnectionInterval: 5000,
  tokenExpiresSoonInterval: 60_000,
  tokenExpiredInterval: 10_000,
};

export type ClientConfig = typeof DEFAULTS & {
  realtimeServerURL?: string;
  httpServerURL?: string;
  tenant?: string;
  getToken?: () => Promise<TokenRecord | undefined>;
  /** Whether pushes do for now. The connection then rests until `updateNexilConnection` is called again. */
  isAway?: () => boolean;
  loadAdsByXID?: (xids: string[]) => Promise<ChatAd[]>;
  loadContactsByXID?: (xids: string[]) => Promise<UserDetails[]>;
  storageBucket?: StorageBucket;
  disablePhoneViewMessages?: boolean;
};

class ConfigHolder {
  initialized = false;
  private config: ClientConfig = DEFAULTS;

  /** Starts from the defaults again; a falsy value leaves its default in place. */
  initialize(config: Partial<ClientConfig>): void {
    this.config = { ...DEFAULTS, ...filterOutUndefinedProperties(config, Object.keys(DEFAULTS)) };
    this.initialized = true;
  }

  set<Key extends keyof ClientConfig>(key: Key, value: ClientConfig[Key]): void {
    this.config = { ...this.config, [key]: value };
  }

  get(): ClientConfig {
    if (!this.initialized) {
      throw new ProgrammingError("Nexil is not yet initialized.");
    }
    return this.config;
  }
}

/** Read at the moment of use, so that a replaced value takes effect at once. */
export const NexilClientConfig = new ConfigHolder();
