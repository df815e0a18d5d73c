import type { Server } from "node:http";
import type { Hono } from "hono";
import type { Sandbox } from "../sandbox.ts";
import { servePushLines } from "./lines.ts";
import { deliverOutbox } from "./outbox.ts";
import { PushServer } from "./pushServer.ts";
import { pushRoutes } from "./routes.ts";

/** Both push services, and the function with which the app registers devices. */
export function createPush(sandbox: Sandbox, server: Server): { routes: Hono; close(): void } {
  const push = new PushServer(sandbox.store);
  deliverOutbox(sandbox.store, push);
  const lines = servePushLines(server, push);
  return { routes: pushRoutes(sandbox, push), close: lines.close };
}
