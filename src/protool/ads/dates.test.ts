import type { FullAd } from "src/domain";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { expiresSoon, formatDates, withoutOpenEnd } from "./dates";

// Days are counted by the calendar: at another hour half a day more can be one day more.
beforeEach(() => {
  vi.useFakeTimers({ now: Date.UTC(2024, 4, 15, 7), toFake: ["Date"] });
});
afterEach(() => {
  vi.useRealTimers();
});

const DAY = 86_400;
const adUntil = (expiresAt?: number | null) =>
  ({ createdAt: 1_715_774_400, updatedAt: 1_715_774_400, expiresAt }) as FullAd;

it.each([undefined, null, 0])(
  "an ad whose expiry is %s has a period of one date, and never expires soon",
  (expiresAt) => {
    const ad = adUntil(expiresAt);
    const { createdDateLabel, expiredDateLabel, expiredLabel } = formatDates(ad);
    expect(withoutOpenEnd(`${createdDateLabel} - ${expiredDateLabel}`)).toMatch(/^\d\d May 2024$/);
    expect([expiredLabel, expiresSoon(ad)]).toEqual(["", false]);
  },
);

it.each([
  [-1, true],
  [5.5, true],
  [6.5, false],
])("with %d days left, expiring soon is %s", (days, isSoon) => {
  expect(expiresSoon(adUntil(Date.now() / 1000 + days * DAY))).toBe(isSoon);
});
