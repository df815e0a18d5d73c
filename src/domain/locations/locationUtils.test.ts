/*
 * Pins how a location's level is compared with the city level, and when a location counts as
 * closed to a category. Both tables call the helpers directly with minimal objects.
 */
import { expect, it } from "vitest";
import { LocationUtils } from "./locationUtils";

// The rows rely on a city level of 2. A missing level counts as 0, so it lies above the city and
// fails the three tests.
it.each([
  [undefined, false, false, false],
  [2, true, true, false],
  [3, false, true, true],
])(
  "level %s is a city: %s, or deeper: %s, or a neighbourhood: %s",
  (level, isCity, isCityOrDeeper, isDeeper) => {
    const location = { level };
    expect([
      LocationUtils.isLocationCity(location),
      LocationUtils.isCityOrDeeper(location),
      LocationUtils.isLocationNeighborhoodOrDeeper(location),
    ]).toEqual([isCity, isCityOrDeeper, isDeeper]);
  },
);

// With no category chosen, one disabled ID is enough to close the location; otherwise the two
// lists must share an ID, as [1, 5] and [5] do.
it.each([
  [[], [5], true],
  [[], [], false],
  [[], undefined, false],
  [[1, 5], [5], true],
  [[1, 2], [5], false],
])(
  "for the categories %j a location closed to %j is closed: %s",
  (categoryIDs, disabledCategoryIDs, expected) => {
    expect(LocationUtils.isDisabledLocationByCategory(categoryIDs, { disabledCategoryIDs })).toBe(expected);
  },
);
