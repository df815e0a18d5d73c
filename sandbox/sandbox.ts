import type { Hono } from "hono";
import type { Identity } from "./identity/index.ts";
import type { RequestLog } from "./requests.ts";
import type { SearchCluster } from "./search/index.ts";
import type { Store } from "./store/index.ts";
import type { Switches } from "./switches/index.ts";

/** What the services share: one store of data, one search cluster, one identity server, the switches that tests set. */
export interface Sandbox {
  /** The address of page and services, without a slash at its end. */
  origin: string;
  store: Store;
  search: SearchCluster;
  identity: Identity;
  switches: Switches;
  requests: RequestLog;
}

/** A service answers its paths under the one origin. */
export type Service = (sandbox: Sandbox) => Hono;
