import { eventually, startApp } from "src/app/testing";
import type { RootState } from "src/core";
import { expect, test } from "vitest";
import { selectUserAgencyAllowsWhatsapp, selectUserAgencyShortNumber } from "./selectors";

test.each([
  ["agencyAgent", 1, "1240", true],
  ["quotaAgent", 1, null, false],
  ["agentWithoutAgency", 1, null, false],
  ["buyer", 0, null, false],
] as const)("the agencies of %s after the sign-in", async (as, requests, shortNumber, allowsWhatsapp) => {
  const app = await startApp({ as });
  await eventually(() => {
    const { userSettings, userAgencies } = app.select((state: RootState) => state);
    expect([userSettings.fetch.status, userAgencies.fetch.status]).toEqual([
      "SUCCESS",
      requests ? "SUCCESS" : "INITIAL",
    ]);
  });
  expect(app.select(selectUserAgencyShortNumber)).toBe(shortNumber);
  expect(app.select(selectUserAgencyAllowsWhatsapp)).toBe(allowsWhatsapp);
});
