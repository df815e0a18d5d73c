import { system } from "src/platform/system";

export const DRAWER_CONTENT_HEIGHT = 215;
export const DRAWER_TAB_BAR_HEIGHT = 50;
export const MIN_INPUT_HEIGHT = system.isIOS ? 33 : 41;
export const MAX_INPUT_HEIGHT = 215;
export const MESSAGES_PAGE_SIZE = 20;
export const AD_HEADER_HEIGHT = 70;

/** Milliseconds within which the room's ad is not looked up again. */
export const OLDEST_AD = 5000;

/** The drawer's position at rest; it is 0 when fully open. */
export const DRAWER_CLOSED = -1;

export const DrawerTabs = { QUESTIONS: "questions", MAKE_AN_OFFER: "make_an_offer" } as const;
export type DrawerTab = (typeof DrawerTabs)[keyof typeof DrawerTabs];
