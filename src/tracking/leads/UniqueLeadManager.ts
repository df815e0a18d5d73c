import { hasPassed, now, Storage, StorageKeys } from "src/core";
import { LeadType } from "src/domain";
import { call, type SagaGenerator } from "typed-redux-saga";
import { trackAdEvent } from "../actions";
import { EventName } from "../constants";
import { trackAdEventsSaga } from "../pipeline";
import type { TrackedAd } from "../types";

type UniqueLeadType = Exclude<LeadType, typeof LeadType.EMAIL>;

const DAY = 24 * 60 * 60 * 1000;

const uniqueEvents: Readonly<Record<UniqueLeadType, EventName>> = {
  [LeadType.SMS]: EventName.SMS_LEAD_UNIQUE,
  [LeadType.CHAT]: EventName.CHAT_LEAD_UNIQUE,
  [LeadType.PHONE]: EventName.PHONE_LEAD_UNIQUE,
  [LeadType.WHATSAPP]: EventName.WHATSAPP_LEAD_UNIQUE,
};

/** Knows which ads were contacted from this device within the last day, and how. */
class UniqueLeads {
  uniqueLeads = new Map<string, number>();
  /** Whether the device's copy holds the same. */
  synced = false;

  uniqueLeadKey({ externalID }: TrackedAd, leadType: UniqueLeadType): string {
    return `${externalID}-${leadType}`;
  }

  isNewLead(ad: TrackedAd, leadType: UniqueLeadType): boolean {
    const last = this.uniqueLeads.get(this.uniqueLeadKey(ad, leadType));
    return last === undefined || hasPassed(DAY, last);
  }

  /** A lead counts as unique after a full day without one of its kind on the same ad. */
  *trackUniqueLead(ad: TrackedAd, leadType: UniqueLeadType): SagaGenerator<void> {
    if (this.isNewLead(ad, leadType)) {
      yield* call(trackAdEventsSaga, trackAdEvent({ event: uniqueEvents[leadType] }, ad));
    }
    this.uniqueLeads.set(this.uniqueLeadKey(ad, leadType), now());
    this.synced = false;
  }

  clearOldEntries(): void {
    for (const [key, time] of this.uniqueLeads) {
      if (hasPassed(DAY, time)) {
        this.uniqueLeads.delete(key);
      }
    }
  }

  *serialize(): SagaGenerator<void> {
    if (this.synced) {
      return;
    }
    this.clearOldEntries();
    this.synced = true;
    yield* call(Storage.storeData, StorageKeys.UNIQUE_LEADS, Object.fromEntries(this.uniqueLeads));
  }

  *deserialize(): SagaGenerator<void> {
    const stored = yield* call(() => Storage.getData<Record<string, number>>(StorageKeys.UNIQUE_LEADS));
    if (stored) {
      this.uniqueLeads = new Map(Object.entries(stored));
    }
    this.synced = true;
  }
}

export const UniqueLeadManager = new UniqueLeads();
