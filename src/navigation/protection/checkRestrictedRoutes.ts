import type { Translator } from "src/core";
import { alerts } from "src/platform/alerts";
import type { RestrictedProfileConfig } from "src/session/user/types";
import { MainRoutes, MainTabRoutes, restrictedDalmericRoutes, restrictedUserRoutes } from "../constants";

/** Answers the route, or the tabs when the account may not open it; the person is told why. */
export function checkRestrictedRoutes(
  name: string | undefined,
  i18n: Translator,
  { isAccountSuspended, isChatSuspended, isUserDalmericAgent }: RestrictedProfileConfig,
): string {
  if (!name) {
    return MainRoutes.TAB;
  }
  if (isAccountSuspended && restrictedUserRoutes.includes(name)) {
    alerts.alert(i18n._("Your account was suspended"));
    return MainRoutes.TAB;
  }
  if (isUserDalmericAgent && restrictedDalmericRoutes.includes(name)) {
    alerts.alert(i18n._("Dalmeric user"), i18n._("Please use Dalmeric to Manage Your Ads."));
    return MainRoutes.TAB;
  }
  if (isChatSuspended && name === MainTabRoutes.CHAT_INBOX) {
    alerts.alert(i18n._("Your access to chat has been disabled"));
    return MainRoutes.TAB;
  }
  return name;
}
