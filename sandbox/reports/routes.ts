import { gunzipSync } from "node:zlib";
import { Hono } from "hono";
import type { Sandbox } from "../sandbox.ts";
import { type EnvelopeItem, readEnvelope } from "./envelope.ts";

export interface Report extends EnvelopeItem {
  project: string;
  at: string;
}

const KEPT = 500;
const KEY = /sentry_key=([0-9a-f]{32})/;

/**
 * Takes crash reports as the Sentry protocol sends them.
 * GET /sandbox/reports?type=event lists them, the newest last; DELETE empties the list.
 */
export function reportRoutes(_sandbox: Sandbox): Hono {
  const app = new Hono();
  let reports: Report[] = [];

  app.post("/api/:project{[0-9]+}/envelope/", async (context) => {
    const key = `${context.req.header("x-sentry-auth") ?? ""} ${new URL(context.req.url).search}`;
    if (!KEY.test(key)) {
      return context.json({ detail: "missing authorization information" }, 403);
    }
    const sent = Buffer.from(await context.req.arrayBuffer());
    const items = readEnvelope(context.req.header("content-encoding") === "gzip" ? gunzipSync(sent) : sent);
    if (items === null) {
      return context.json({ detail: "bad envelope" }, 400);
    }
    const project = context.req.param("project");
    const at = new Date().toISOString();
    reports = [...reports, ...items.items.map((item) => ({ project, at, ...item }))].slice(-KEPT);
    return context.json({ id: items.eventID });
  });

  app.get("/sandbox/reports", (context) => {
    const type = context.req.query("type");
    return context.json(reports.filter((report) => type === undefined || report.type === type));
  });
  app.delete("/sandbox/reports", (context) => {
    reports = [];
    return context.body(null, 204);
  });
  return app;
}
