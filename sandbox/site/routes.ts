import { Hono } from "hono";
import type { Sandbox } from "../sandbox.ts";

export function siteRoutes(_sandbox: Sandbox): Hono {
  return new Hono();
}
