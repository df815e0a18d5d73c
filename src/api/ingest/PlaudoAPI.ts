import { BRANDING, PLAUDO_API } from "src/core";
import { system } from "src/platform/system";
import { type CallOptions, HttpAPI } from "../http";
import type { AdChatLeadRecord, AdMetricRecord, BannerMetricRecord } from "./types";

/** The client of the ingest service, which counts what people see and do. Nobody reads its answers. */
export class PlaudoAPI extends HttpAPI {
  override getBaseURL(): string {
    return PLAUDO_API.url;
  }

  override postJSON<Data = unknown>(path: string, body?: unknown, options?: CallOptions): Promise<Data> {
    const identification = `KIVO-${BRANDING.countryCode}-${system.appVersion}`;
    return super.postJSON(path, body, {
      headers: {
        ...options?.headers,
        Referer: identification,
        "User-Agent": identification,
      },
    });
  }

  ingestAdMetrics(records: readonly AdMetricRecord[]): Promise<unknown> {
    return this.postJSON("/ingest/adMetric/", records);
  }

  ingestAdChatLeads(records: readonly AdChatLeadRecord[]): Promise<unknown> {
    return this.postJSON("/ingest/adChatLead/", records);
  }

  ingestHomeBannerMetrics(record: BannerMetricRecord): Promise<unknown> {
    return this.postJSON("/ingest/bannerMetric/", record);
  }
}
