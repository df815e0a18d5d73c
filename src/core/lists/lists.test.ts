import { expect, it } from "vitest";
import {
  activeCountComparatorWithDisplayPriorityFallback,
  alphabeticalPriorityComparator,
  cartesianProduct,
  computeBucketsBasedOnRange,
  deduplicateLocationsByID,
  displayPriorityComparatorWithAlphabeticalFallback,
  EMPTY_ARRAY,
  ensureArray,
  expiredAtComparator,
  flattenObjectValues,
  groupPriorityComparatorWithDisplayFallback,
  insertElementsIntoArray,
  joinList,
  nameComparator,
  polygon,
  prefixObjectKeys,
  reversedDisplayPriorityComparatorWithAlphabeticalFallback,
} from "./index";

const order = <T extends { id: number }>(records: T[], comparator: (first: T, second: T) => number) =>
  records.toSorted(comparator).map(({ id }) => id);

it("sorts as the comparators' names say", () => {
  const choices = [
    { id: 1, displayPriority: 2, label: "b", groupIndex: 0 },
    { id: 2, displayPriority: 1, label: "b", groupIndex: 1 },
    { id: 3, displayPriority: 1, label: "B", groupIndex: 1 },
  ];
  expect(order(choices, displayPriorityComparatorWithAlphabeticalFallback)).toEqual([3, 2, 1]);
  expect(order(choices, reversedDisplayPriorityComparatorWithAlphabeticalFallback)).toEqual([1, 3, 2]);
  expect(order(choices, groupPriorityComparatorWithDisplayFallback)).toEqual([1, 2, 3]);
  const [apple, berry] = ["apple", "Berry"];
  expect(nameComparator({ name: apple }, { name: berry })).toBeLessThan(0);
  expect(alphabeticalPriorityComparator({ label: apple }, { label: berry })).toBeGreaterThan(0);
});

it("sorts categories by active ads, by priority where a count is missing", () => {
  const category = (activeCount: number | null, displayPriority: number) => ({
    displayPriority,
    statistics: { activeCount },
  });
  const compare = activeCountComparatorWithDisplayPriorityFallback;
  expect(compare(category(5, 1), category(9, 2))).toBeGreaterThan(0);
  expect(compare(category(5, 1), category(5, 2))).toBe(0);
  expect(compare(category(0, 1), category(null, 2))).toBeLessThan(0);
});

it("puts the latest expiry first, and unreadable dates by identifier", () => {
  const records = [
    { id: 3, expiresAt: "?" },
    { id: 2, expiresAt: "?" },
  ];
  expect(order(records, expiredAtComparator)).toEqual([2, 3]);
  expect(
    expiredAtComparator({ id: 1, expiresAt: "2024-01-01" }, { id: 2, expiresAt: "2025-01-01" }),
  ).toBeGreaterThan(0);
});

it("wraps values in lists", () => {
  expect(ensureArray(undefined)).toBe(EMPTY_ARRAY);
  expect(ensureArray(null)).toEqual([null]);
  const list = [1];
  expect(ensureArray(list)).toBe(list);
  expect(flattenObjectValues({ a: [1, 2], b: 3 })).toEqual([1, 2, 3]);
  expect(flattenObjectValues(undefined)).toEqual([]);
  expect(
    deduplicateLocationsByID(
      [
        { id: 1, a: 1 },
        { id: 1, a: 2 },
        { id: 2, a: 3 },
      ].slice(),
    ),
  ).toEqual([
    { id: 1, a: 1 },
    { id: 2, a: 3 },
  ]);
});

it.each([
  [
    ["A", "B", "C"],
    [
      [3, "Z"],
      [1, "X"],
      [1, "Y"],
    ],
    ["A", "X", "Y", "B", "C", "Z"],
  ],
  [
    ["A", "B"],
    [
      [3, "end"],
      [4, "dropped"],
    ],
    ["A", "B", "end"],
  ],
  [[], [[0, "X"]], []],
] as [string[], [number, string][], string[]][])(
  "inserts into %j the entries %j",
  (list, entries, expected) => {
    expect(
      insertElementsIntoArray(
        list,
        entries.map(([index, item]) => ({ index, item })),
      ),
    ).toEqual(expected);
  },
);

it.each([
  [
    { min: 10, max: 10 },
    [
      [0, 10],
      [10, 20],
    ],
  ],
  [{ min: 15 }, [[10, 20]]],
  [{ max: -1 }, []],
  [
    {},
    [
      [0, 10],
      [10, 20],
    ],
  ],
])("finds the buckets of %j", (range, expected) => {
  expect(computeBucketsBasedOnRange([0, 10, 20], range)).toEqual(expected);
});

it("joins, prefixes and combines", () => {
  expect([joinList(["a", "b"]), joinList([]), joinList(undefined), joinList([1], ",")]).toEqual([
    "a;b;",
    "",
    "",
    "1,",
  ]);
  expect(prefixObjectKeys({ a: 1, b: 2 }, "lb_", ["b"])).toEqual({ lb_a: 1, b: 2 });
  expect([...cartesianProduct([1, 2], [3, 4])]).toEqual([
    [1, 3],
    [2, 3],
    [1, 4],
    [2, 4],
  ]);
});

it("draws a circle around a position", () => {
  const [latitude, longitude] = [33.9, 35.5];
  const corners = polygon([latitude, longitude], [latitude, longitude], 0, 10_000);
  for (const [lat, lng] of corners) {
    const north = (lat - latitude) * 111_320;
    const east = (lng - longitude) * 111_320 * Math.cos((latitude * Math.PI) / 180);
    expect(Math.hypot(north, east)).toBeCloseTo(10_000, 0);
  }
  expect(new Set(corners.map(String)).size).toBe(corners.length);
});
