import type { LeadType } from "src/domain";
import type { Store } from "../store/index.ts";
import { type IngestKind, metricOf } from "./records.ts";

const LEAD_TYPES: readonly string[] = ["phone", "sms", "whatsapp", "chat"] satisfies LeadType[];

const isLeadType = (metric: string): metric is LeadType => LEAD_TYPES.includes(metric);

/** Who asks about an agency's ad becomes one of its leads. */
export function noteLead(store: Store, kind: IngestKind, record: Record<string, unknown>): void {
  const type = metricOf(kind, record);
  const ad = store.ads.get(String(record.ad_external_id));
  const buyer = store.users.get(String(record.client_user_external_id));
  if (isLeadType(type) && ad && ad.agencyExternalID !== null) {
    store.leads.put({
      // An event that is reported again overwrites its own lead.
      id: String(record.unique_event_id ?? store.nextID()),
      type,
      sentAt: Math.floor(Date.now() / 1000),
      adExternalID: ad.externalID,
      buyerExternalID: buyer?.externalID ?? "",
    });
  }
}
