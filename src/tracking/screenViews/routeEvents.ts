import { ChatInboxRoutes, MainRoutes, ModalRoutes } from "src/navigation/constants";
import { EventName, PageSection, PageType } from "../constants";
import { createScreenTrackingEvent } from "../records/events";
import type { TrackedEvent } from "../types";

/** What is tracked when a route gains focus. Screens that are not here track their opening themselves, or not at all. */
export const routeEvents: Readonly<Partial<Record<string, TrackedEvent>>> = {
  [MainRoutes.CHOOSE_YOUR_LOCATION]: createScreenTrackingEvent(PageType.LOCATION),
  [MainRoutes.LOGIN]: { event: EventName.LOGIN_OPEN },
  [MainRoutes.LOCAL_SAVED_ACCOUNTS]: createScreenTrackingEvent(PageType.SAVED_ACCOUNTS),
  [MainRoutes.SETTINGS]: createScreenTrackingEvent(PageType.SETTINGS, EventName.SETTINGS_VIEW),
  [MainRoutes.CHAT_ROOM]: createScreenTrackingEvent(PageType.CHAT),
  [MainRoutes.LANGUAGE_SWITCHER]: createScreenTrackingEvent(PageType.LANGUAGE_SWITCHER),
  [MainRoutes.BILLING_AND_PACKAGES]: createScreenTrackingEvent(PageType.INVOICES_BILLING),
  [MainRoutes.MY_ORDERS]: createScreenTrackingEvent(PageType.MY_ORDERS),
  [MainRoutes.BILLING_INFORMATION]: createScreenTrackingEvent(PageType.BILLING_INFORMATION),
  [MainRoutes.PRIVACY_SETTINGS]: createScreenTrackingEvent(PageType.PRIVACY),
  [MainRoutes.NOTIFICATIONS_SETTINGS]: createScreenTrackingEvent(PageType.NOTIFICATIONS),
  [MainRoutes.CATEGORIES]: createScreenTrackingEvent(PageType.CATEGORY_LISTING),
  [MainRoutes.FREE_AD_UNDERTAKING_PAYMENT]: createScreenTrackingEvent(PageType.FREE_AD_PAYMENT),
  [MainRoutes.HELP_AND_SUPPORT]: createScreenTrackingEvent(PageType.HELP_AND_SUPPORT),
  [ChatInboxRoutes.INBOX_ALL]: createScreenTrackingEvent(PageType.CHAT),
  [ModalRoutes.ACTIVATE_NOTIFICATIONS]: createScreenTrackingEvent(PageType.NOTIFICATION_SETUP),
  [ModalRoutes.REPORT_USER_FORM]: createScreenTrackingEvent(PageType.REPORT),
  [MainRoutes.BUY_WITH_DELIVERY]: createScreenTrackingEvent(PageType.BUY_WITH_DELIVERY),
  [MainRoutes.WALLET]: createScreenTrackingEvent(PageType.WALLET),
  [MainRoutes.WALLET_INFORMATION]: createScreenTrackingEvent(PageType.WALLET_INFORMATION),
  [MainRoutes.REGISTER]: { event: EventName.SIGNUP_OPEN },
  [ModalRoutes.AD_DESCRIPTION_SECTION]: createScreenTrackingEvent(
    PageType.AD_DETAIL,
    EventName.AD_READ_MORE,
    PageSection.AD_BODY,
  ),
};
