import { Hono } from "hono";
import { isRecord } from "../isRecord.ts";
import type { Sandbox } from "../sandbox.ts";
import { HOME_BANNERS } from "../store/sample/homeBanners.ts";
import { noteLead } from "./leads.ts";
import type { IngestKind } from "./records.ts";

const KINDS: readonly { kind: IngestKind; isList: boolean }[] = [
  { kind: "adMetric", isList: true },
  { kind: "adChatLead", isList: true },
  { kind: "bannerMetric", isList: false },
];

const isBannerMetric = ({ banner_identifier, metric_action, app_type }: Record<string, unknown>): boolean =>
  HOME_BANNERS.some(({ identifier }) => identifier === banner_identifier) &&
  (metric_action === "view" || metric_action === "lead") &&
  (app_type === "mobile_android" || app_type === "mobile_ios");

/** The ad-metrics service. GET /sandbox/ingest?kind=adMetric lists what arrived, DELETE empties the list. */
export function ingestRoutes({ store }: Sandbox): Hono {
  const app = new Hono();
  for (const { kind, isList } of KINDS) {
    app.post(`/ingest/${kind}/`, async (context) => {
      const body: unknown = await context.req.json().catch(() => null);
      const records = isList ? body : [body];
      if (!Array.isArray(records) || records.length === 0 || !records.every(isRecord)) {
        return context.json(
          { message: isList ? "A list of records is expected" : "One record is expected" },
          400,
        );
      }
      if (kind === "bannerMetric" && !records.every(isBannerMetric)) {
        return context.json({ message: "Unknown banner, action or kind of app" }, 400);
      }
      store.ingested.add(kind, records);
      for (const record of records) {
        noteLead(store, kind, record);
      }
      return context.body(null, 204);
    });
  }
  app.get("/sandbox/ingest", (context) => context.json(store.ingested.list(context.req.query("kind"))));
  app.delete("/sandbox/ingest", (context) => {
    store.ingested.clear();
    return context.body(null, 204);
  });
  return app;
}
