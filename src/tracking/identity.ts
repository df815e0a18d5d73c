import { getI18n } from "src/core";
import { analytics } from "src/platform/analytics";
import { engagement } from "src/platform/engagement";
import { socialEvents } from "src/platform/socialEvents";
import type { SessionUserProfile } from "src/session/types";
import { readBirthday } from "src/session/user/selectors";

const toYesNo = (isTrue: boolean) => (isTrue ? "yes" : "no");

export const logOutOfEngagement = (): void => engagement.logout();

/** Tells the engagement service who is signed in, or that nobody is. */
export function setUserAttributes(user: SessionUserProfile | null | undefined, isAgent: boolean): void {
  if (!user) {
    logOutOfEngagement();
    return;
  }
  engagement.setUser({
    id: user.external_id ?? "",
    email: user.email ?? "",
    phoneNumber: user.phone_number ?? "",
    name: user.name ?? "",
    gender: user.gender ?? "",
    birthday: readBirthday(user.birthday)?.toISOString(),
    custom: { language: getI18n().language, is_agent: toYesNo(isAgent) },
  });
}

/** Tells every service that counts people who is signed in, or that nobody is. */
export function identifyUser(
  user: SessionUserProfile | null | undefined,
  { isAgent }: { isAgent: boolean },
): void {
  const id = user?.external_id || null;
  analytics.setUserID(id);
  socialEvents.setUserID(id);
  analytics.setUserProperty("is_agent", toYesNo(isAgent));
  setUserAttributes(user, isAgent);
}
