import { ResourceActionStatus } from "src/api";
import type { RootState } from "src/core";
import { MainRoutes, MainTabRoutes, navigate } from "src/navigation";
import { logout, selectUserExternalID } from "src/session";
import { expect, it } from "vitest";
import { eventually, startApp } from "./testing";

const isLoading = (state: RootState) =>
  JSON.stringify(state).includes(`"status":"${ResourceActionStatus.LOADING}"`);

/** Public ads, and two slices that keep nothing but the identifier they were last asked for. */
const MAY_NAME_THEM = ["feed", "nexil", "deliveryConstraints"];

it.each([
  ["seller", MainTabRoutes.MY_ADS],
  ["agencyOwner", MainTabRoutes.PROTOOL],
] as const)("after the %s has signed out, no slice names them", async (as, ownTab) => {
  const app = await startApp({ as });
  const { externalID, name, email, phoneNumber } = app.person(as);
  const slicesThatNameThem = () =>
    Object.entries(app.select((state: RootState) => state))
      .filter(([, slice]) => {
        const content = JSON.stringify(slice) ?? "";
        return [externalID, name, email, phoneNumber].some((mark) => mark && content.includes(mark));
      })
      .map(([key]) => key);

  for (const screen of [ownTab, MainTabRoutes.CHAT_INBOX, MainTabRoutes.MY_ACCOUNT]) {
    navigate(MainRoutes.TAB, { screen });
    await eventually(() => expect(app.select(isLoading)).toBe(false));
  }
  await eventually(() => expect(slicesThatNameThem().length).toBeGreaterThan(3));

  app.dispatch(logout());
  await eventually(() => expect(app.select(selectUserExternalID)).toBeFalsy());
  await eventually(() => expect(app.navigation.current()?.name).toBe(MainTabRoutes.EXPLORE));
  await eventually(() => expect(app.select(isLoading)).toBe(false));
  expect(slicesThatNameThem().filter((key) => !MAY_NAME_THEM.includes(key))).toEqual([]);
});
