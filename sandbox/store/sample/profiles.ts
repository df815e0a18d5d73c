import type { Profile } from "../records.ts";

/** What the backend assumes about a user who has not chosen anything yet. */
export const emptyProfile = (userExternalID: string): Profile => ({
  userExternalID,
  settings: {
    showPhoneNumberInAds: true,
    allowChatCommunicationInAds: true,
    chatSafetyTipsActive: true,
    offersNotificationsActive: true,
    recommendationsNotificationsActive: true,
    allowCallForPriceAds: true,
    pushNotificationLanguage: "en",
  },
  billing: null,
  verification: { status: "not_verified", expiresAt: null, submittedAt: null, rejectionReason: null },
  favorites: [],
  wallet: [],
  hadWelcomeGift: false,
});
