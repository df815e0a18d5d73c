import { Hono } from "hono";
import { type StoredReport, StoredReports } from "./reports.ts";

type Report = Omit<StoredReport, "device">;

const isReport = (value: unknown): value is Report => {
  const { service, action, at } = (value ?? {}) as Partial<Report>;
  return typeof service === "string" && typeof action === "string" && typeof at === "number";
};

/**
 * Analytics, customer engagement, social app events and performance monitoring in one.
 * GET /sandbox/analytics lists what they were told, narrowed by ?service=, ?action=, ?name= and ?device=; DELETE empties it.
 */
export function analyticsRoutes(): Hono {
  const stored = new StoredReports();
  const app = new Hono();
  app.post("/analytics/reports", async (context) => {
    const body: unknown = await context.req.json().catch(() => null);
    const { device, reports } = (body ?? {}) as { device?: unknown; reports?: unknown };
    if (typeof device !== "string" || !Array.isArray(reports) || !reports.every(isReport)) {
      return context.json({ message: "A device and a list of reports are expected" }, 400);
    }
    stored.add(device, reports);
    return context.body(null, 204);
  });
  app.get("/sandbox/analytics", (context) => {
    const { service, action, name, device } = context.req.query();
    return context.json(stored.list({ service, action, name, device }));
  });
  app.delete("/sandbox/analytics", (context) => {
    stored.clear();
    return context.body(null, 204);
  });
  return app;
}
