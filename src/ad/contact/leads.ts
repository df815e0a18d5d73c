import { type FullAd, LeadType } from "src/domain";
import {
  EventName,
  type EventParameters,
  extractAgentPropertiesFromAd,
  trackEventAction,
  trackEventSaga,
  trackPhoneView,
  trackSMSView,
  trackWhatsAppView,
  transformAdForTracking,
  UniqueLeadManager,
} from "src/tracking";
import { all, call, put, type SagaGenerator } from "typed-redux-saga";
import { v4 as createUUID } from "uuid";
import { ContactActionType, IN_AD_FOOTER } from "../constants";
import type { ContactAction } from "../types";

const { CHAT, PHONE, SMS, WHATSAPP } = ContactActionType;

const ATTEMPTS = {
  [PHONE]: EventName.PHONE_VIEW_ATTEMPT,
  [SMS]: EventName.SMS_VIEW_ATTEMPT,
  [WHATSAPP]: EventName.WHATSAPP_VIEW_ATTEMPT,
  [CHAT]: EventName.CHAT_ATTEMPT,
};

const LEADS = {
  [PHONE]: {
    ingest: trackPhoneView,
    events: [EventName.PHONE_LEAD, EventName.PHONE_VIEW],
    lead: LeadType.PHONE,
  },
  [SMS]: { ingest: trackSMSView, events: [EventName.SMS_LEAD, EventName.SMS_VIEW], lead: LeadType.SMS },
  [WHATSAPP]: {
    ingest: trackWhatsAppView,
    events: [EventName.WHATSAPP_LEAD, EventName.WHATSAPP_VIEW],
    lead: LeadType.WHATSAPP,
  },
};

const computeTrackingParams = (
  pageParams: EventParameters,
  ad: FullAd,
  eventID: string,
): EventParameters => ({
  ...IN_AD_FOOTER,
  event_id: eventID,
  ...pageParams,
  ...transformAdForTracking(ad),
  ...extractAgentPropertiesFromAd(ad),
});

const send = (event: EventName, parameters: EventParameters) =>
  call(trackEventSaga, trackEventAction({ event, parameters }));

/** A contact that the login stopped. */
export function* trackLeadAttempt({ type, pageParams }: ContactAction, ad: FullAd): SagaGenerator<void> {
  yield* send(ATTEMPTS[type], computeTrackingParams(pageParams, ad, createUUID()));
}

/** A contact that is carried out. A chat becomes a lead only with its first message. */
export function* trackContactActionEvent(
  { type, pageParams }: ContactAction,
  ad: FullAd,
): SagaGenerator<void> {
  const eventID = createUUID();
  const parameters = computeTrackingParams(pageParams, ad, eventID);
  if (type === CHAT) {
    yield* send(EventName.AD_CHAT_WITH_SELLER_CLICK, parameters);
    return;
  }
  const { ingest, events, lead } = LEADS[type];
  yield* put(ingest(ad, eventID));
  yield* all([
    ...events.map((event) => send(event, parameters)),
    call([UniqueLeadManager, UniqueLeadManager.trackUniqueLead], ad, lead),
  ]);
}
