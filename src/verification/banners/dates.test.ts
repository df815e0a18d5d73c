import { expect, test } from "vitest";
import { computeTime, isAlmostExpiredVerification } from "./dates";

test.each([
  ["2027-03-31T12:00", "2027-03-03T11:59", false],
  ["2027-03-31T12:00", "2027-03-03T12:00", true],
  ["2027-03-31T12:00", "2027-06-01T00:00", true],
  [null, "2027-06-01T00:00", false],
  ["soon", "2027-06-01T00:00", false],
])("an approval until %s is almost expired on %s: %s", (expiresAt, now, expected) => {
  expect(isAlmostExpiredVerification({ status: "approved", expiresAt }, Date.parse(now))).toBe(expected);
});

test.each([
  ["2027-01-02T00:05", "today"],
  ["2027-01-01T23:55", "1 Jan"],
  ["2026-12-31T23:55", "31 Dec 2026"],
])("a request of %s reads %s", (submittedAt, text) => {
  expect(computeTime(submittedAt, Date.parse("2027-01-02T08:00"))).toBe(text);
});
