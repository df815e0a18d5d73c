export type IngestKind = "adMetric" | "adChatLead" | "bannerMetric";

interface IngestedRecord {
  kind: IngestKind;
  at: string;
  record: Record<string, unknown>;
}

const KEPT = 5000;

/** What the app reported about ads seen, sellers contacted and banners, the newest last. */
export class IngestedRecords {
  #records: IngestedRecord[] = [];
  #counts = new Map<string, number>();

  add(kind: IngestKind, records: Record<string, unknown>[]): void {
    const at = new Date().toISOString();
    for (const record of records) {
      this.#records.push({ kind, at, record });
      const key = countKey(record.ad_external_id, metricOf(kind, record));
      this.#counts.set(key, (this.#counts.get(key) ?? 0) + 1);
    }
    this.#records.splice(0, Math.max(0, this.#records.length - KEPT));
  }

  list(kind?: string): IngestedRecord[] {
    return this.#records.filter((record) => kind === undefined || record.kind === kind);
  }

  /** How often this ad was "search", "view", "phone", "sms", "whatsapp" or "chat". */
  count(adExternalID: string, metric: string): number {
    return this.#counts.get(countKey(adExternalID, metric)) ?? 0;
  }

  clear(): void {
    this.#records = [];
    this.#counts.clear();
  }
}

const countKey = (adExternalID: unknown, metric: string) => `${adExternalID}/${metric}`;

export function metricOf(kind: IngestKind, record: Record<string, unknown>): string {
  if (kind === "adChatLead") {
    return "chat";
  }
  if (record.metric_entity !== "ad") {
    return String(record.metric_entity);
  }
  return record.metric_source === "search" ? "search" : "view";
}
