import { enUS } from "date-fns/locale/en-US";
import { afterEach, beforeEach, describe, expect, it, test, vi } from "vitest";
import { learnTime, now } from "../config";
import { lebaneseLocale as ar } from "../i18n/lebaneseLocale";
import { inaccurateRelativeTime } from "./distances";
import {
  countDaysSince,
  countDaysToWait,
  countDaysUntil,
  formatDistance,
  formatShortDate,
  formatTimestamp,
  isoDate,
  today,
} from "./index";

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

beforeEach(() => vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

/** The servers' time, on a phone whose own clock is wrong by so much. */
function setTime(time: string, deviation = 0) {
  vi.setSystemTime(Date.parse(time) + deviation);
  learnTime(Date.parse(time) / 1000);
}

describe.each(["Asia/Beirut", "America/Los_Angeles", "Pacific/Kiritimati"])("on a phone in %s", (zone) => {
  const deviations = [0, HOUR, -HOUR, 2 * DAY, -2 * DAY, 40 * DAY, -40 * DAY];

  test.each([
    // An hour before the new year, and an hour after.
    [
      "2026-12-31T21:00Z",
      "2026-12-31",
      "2026-12-31T22:30Z",
      "01 Jan 2027 00:30",
      { until: 1, since: 0, wait: 1 },
    ],
    [
      "2026-12-31T23:00Z",
      "2027-01-01",
      "2026-12-31T21:30Z",
      "31 Dec 2026 23:30",
      { until: 0, since: 1, wait: 0 },
    ],
    // 29 March begins at one o'clock.
    ["2026-03-28T21:30Z", "2026-03-28", "2026-03-28T22:00Z", "29 Mar 01:00", { until: 1, since: 0, wait: 1 }],
    ["2026-03-28T21:30Z", "2026-03-28", "2026-03-29T20:30Z", "29 Mar 23:30", { until: 1, since: 0, wait: 1 }],
    // 24 October has 25 hours.
    ["2026-10-23T21:00Z", "2026-10-24", "2026-10-24T21:30Z", "24 Oct 23:30", { until: 0, since: 0, wait: 1 }],
    ["2026-10-24T22:00Z", "2026-10-25", "2026-10-24T21:30Z", "24 Oct 23:30", { until: 0, since: 1, wait: 0 }],
    ["2028-02-28T22:00Z", "2028-02-29", "2028-02-29T22:00Z", "01 Mar 00:00", { until: 1, since: 0, wait: 1 }],
    [
      "2028-02-29T12:00Z",
      "2028-02-29",
      "2027-03-01T12:00Z",
      "01 Mar 2027 14:00",
      { until: 0, since: 365, wait: 0 },
    ],
    ["2028-02-29T12:00Z", "2028-02-29", "2028-03-02T11:00Z", "02 Mar 13:00", { until: 2, since: 0, wait: 2 }],
  ])("at %s it is %s, and %s reads %s", (time, day, moment, text, days) => {
    vi.stubEnv("TZ", zone);
    for (const deviation of deviations) {
      setTime(time, deviation);
      const present = today();
      expect([present.getFullYear(), present.getMonth() + 1, present.getDate()]).toEqual(
        day.split("-").map(Number),
      );
      const shortDate = formatShortDate(moment, "dd MMM", enUS);
      expect(`${shortDate} ${formatTimestamp(moment, "HH:mm", enUS)}`).toBe(text);
      expect({
        until: countDaysUntil(moment),
        since: countDaysSince(moment),
        wait: countDaysToWait(moment),
      }).toEqual(days);
    }
  });

  test.each([
    ["2026-03-29", "2026-03-28T22:00:00"],
    ["2026-10-25", "2026-10-24T22:00:00"],
    ["2028-02-29", "2028-02-28T22:00:00"],
    ["?", null],
    [undefined, null],
  ])("the day %s begins at %s in UTC", (day, start) => {
    vi.stubEnv("TZ", zone);
    expect(isoDate(day)).toBe(start);
  });
});

it("writes months as Lebanon calls them, and nothing for what is no date", () => {
  expect(formatTimestamp("2024-01-01T12:00:00Z", "MMMM yyyy", ar)).toBe("كانون الثاني 2024");
  expect([formatTimestamp("?", "yyyy", enUS), formatShortDate("?", "d MMM", enUS)]).toEqual(["", ""]);
});

it("tells how long ago something was, and of nothing that it is in the future", () => {
  setTime("2024-03-01T12:00:00Z", 2 * DAY);
  const minutesAgo = (minutes: number) => now() - minutes * 60_000;
  expect(formatDistance(minutesAgo(125), enUS)).toBe("2 hours");
  expect(formatDistance(minutesAgo(-5), enUS)).toBe("0 seconds");
  expect(inaccurateRelativeTime(minutesAgo(125), enUS)).toBe("about 2 hours ago");
  expect(formatDistance(minutesAgo(180), ar)).toBe("3 ساعات");
  expect(
    [2, 2880, 18_720, 87_000, 480_000, 530_000].map((minutes) => formatDistance(minutesAgo(minutes), ar)),
  ).toEqual(["دقيقتين", "يومين", "13 يومًا", "شهرين", "11 شهرًا", "سنة واحدة"]);
});
