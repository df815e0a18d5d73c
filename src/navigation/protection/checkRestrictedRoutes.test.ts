import { i18n } from "src/core";
import { alerts } from "src/platform/alerts";
import { expect, test, vi } from "vitest";
import { checkRestrictedRoutes } from ".";

const nobody = { isAccountSuspended: false, isChatSuspended: false, isUserDalmericAgent: false };
const suspended = { ...nobody, isAccountSuspended: true, isChatSuspended: true };
const withoutChat = { ...nobody, isChatSuspended: true };
const agent = { ...nobody, isUserDalmericAgent: true };

test.each([
  [nobody, "sell", "sell", undefined],
  [nobody, "", "tab", undefined],
  [suspended, "sell", "tab", "Your account was suspended"],
  [suspended, "explore", "explore", undefined],
  [withoutChat, "chat_inbox", "tab", "Your access to chat has been disabled"],
  [withoutChat, "sell", "sell", undefined],
  [agent, "payments", "tab", "Dalmeric user"],
  [
    { ...suspended, ...agent, isAccountSuspended: true },
    "billingAndPackages",
    "tab",
    "Your account was suspended",
  ],
])("%j asking for %s gets %s", (account, name, opened, title) => {
  const alert = vi.spyOn(alerts, "alert").mockReturnValue();
  expect(checkRestrictedRoutes(name, i18n, account)).toBe(opened);
  expect(alert.mock.calls.map(([text]) => text)).toEqual(title ? [title] : []);
  alert.mockRestore();
});
