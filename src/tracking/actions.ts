import { LeadActions, TrackingActions } from "./constants";
import type {
  DebugEvent,
  EventParameters,
  TrackAdEventAction,
  TrackEventAction,
  TrackedAd,
  TrackedEvent,
} from "./types";

export const trackEventAction = (
  trackedEvent: TrackedEvent,
  extraParams?: EventParameters,
): TrackEventAction => ({ type: TrackingActions.TRACK_EVENT, trackedEvent, extraParams });

/** Tracks an event about one ad. */
export const trackAdEvent = (
  trackedEvent: TrackedEvent,
  ad: TrackedAd,
  extraParams?: EventParameters,
): TrackAdEventAction => ({ type: TrackingActions.TRACK_AD_EVENT, ad, trackedEvent, extraParams });

/** Given to an analytics event of the same moment as its "event_id", too. */
type EventID = string;

const createAdLead = (type: LeadActions) => (ad: TrackedAd, eventUniqueID?: EventID) => ({
  type,
  ad,
  eventUniqueID,
});

export const trackPhoneView = createAdLead(LeadActions.INGEST_AD_PHONE_VIEW);
export const trackSMSView = createAdLead(LeadActions.INGEST_AD_SMS_VIEW);
export const trackWhatsAppView = createAdLead(LeadActions.INGEST_AD_WHATSAPP_VIEW);
export const trackAdView = createAdLead(LeadActions.INGEST_AD_VIEW);

export const trackChatLead = (ad: TrackedAd, message: string, eventUniqueID?: EventID) => ({
  type: LeadActions.INGEST_AD_CHAT_LEAD,
  ad,
  message,
  eventUniqueID,
});

export const trackAdImpressions = (
  ads: readonly TrackedAd[] | null | undefined,
  eventUniqueID?: EventID,
) => ({ type: LeadActions.INGEST_AD_IMPRESSIONS, ads, eventUniqueID });

interface HomeBanner {
  identifier: string;
}

export const trackHomeBannerView = (banner: HomeBanner) => ({
  type: LeadActions.INGEST_HOME_BANNER_VIEW,
  banner,
});

export const trackHomeBannerLead = (banner: HomeBanner) => ({
  type: LeadActions.INGEST_HOME_BANNER_LEAD,
  banner,
});

export const AnalyticsDebugActions = {
  SET_EVENT: "ANALYTICS_DEBUG/SET_EVENT",
  REMOVE_EVENT: "ANALYTICS_DEBUG/REMOVE_EVENT",
  CLEAR_ALL: "ANALYTICS_DEBUG/CLEAR_ALL",
} as const;

export const addDebugEvent = (event: DebugEvent) => ({ type: AnalyticsDebugActions.SET_EVENT, event });
export const removeEvent = (eventID: string) => ({ type: AnalyticsDebugActions.REMOVE_EVENT, eventID });
export const clearAllEvents = () => ({ type: AnalyticsDebugActions.CLEAR_ALL });
