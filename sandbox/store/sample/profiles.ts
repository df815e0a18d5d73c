import type { UserSettings } from "src/domain";
import type { Profile } from "../records.ts";
import type { Tables } from "../tables.ts";
import type { User } from "../user.ts";

/** What the backend assumes about a user who has not chosen anything yet. */
export const emptyProfile = (userExternalID: string): Profile => ({
  userExternalID,
  settings: {
    showPhoneNumberInAds: false,
    allowChatCommunicationInAds: false,
    chatSafetyTipsActive: false,
    offersNotificationsActive: false,
    recommendationsNotificationsActive: false,
    allowCallForPriceAds: false,
  },
  billing: null,
  verification: { status: "not_verified", expiresAt: null, submittedAt: null, rejectionReason: null },
  favorites: [],
  wallet: [],
  hadWelcomeGift: false,
});

export const USUAL_SETTINGS: UserSettings = {
  showPhoneNumberInAds: true,
  allowChatCommunicationInAds: true,
  chatSafetyTipsActive: true,
  offersNotificationsActive: true,
  recommendationsNotificationsActive: true,
  allowCallForPriceAds: true,
  pushNotificationLanguage: "en",
};

/** Whoever has been around for a while has switched everything on, unless they chose otherwise. */
export function chooseSettings({ users, profiles }: Tables, newcomers: readonly User[]): void {
  for (const { externalID } of users.filter((user) => !newcomers.includes(user))) {
    const profile = profiles.get(externalID) ?? emptyProfile(externalID);
    if (!Object.values(profile.settings).includes(true)) {
      profiles.put({ ...profile, settings: USUAL_SETTINGS });
    }
  }
}
