import { expect, it } from "vitest";
import { PaginationUtils, serializeRoomsQueryForPagination } from "./pagination";
import type { PaginationMetadata } from "./types";

const { addGapToMetadata, buildNextPageRequestData, fillGapsWithPageData, getDefaultMetadata } =
  PaginationUtils;

const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);

/** Loads up to so many pages of 20 from a service that holds items of these times. */
function load(start: PaginationMetadata, times: number[], pages: number) {
  const seen = new Set<number>();
  let metadata = start;
  for (let page = 0; page < pages; page += 1) {
    const request = buildNextPageRequestData(metadata);
    if (request) {
      const within = times.filter((time) => time > (request.after ?? 0) && time <= (request.before ?? time));
      const itemsTimestamps = within.slice(-20);
      itemsTimestamps.forEach(seen.add, seen);
      metadata = fillGapsWithPageData(metadata, {
        ...request,
        itemsTimestamps,
        hasMorePages: within.length > 20,
      });
    }
  }
  return { metadata, seen };
}

it("reaches the end although the item on a page's edge has moved to the top", () => {
  const { metadata } = load(getDefaultMetadata(), range(1, 60), 1);
  const rest = load(metadata, [...range(1, 40), ...range(42, 61)], 3);
  expect(rest.metadata.dataGaps).toEqual([]);
  expect(range(1, 40).filter((time) => !rest.seen.has(time))).toEqual([]);
});

it.each([
  [19, 1],
  [38, 2],
  [39, 3],
])("closes the hole of %i missed items with %i pages", (missed, pages) => {
  const { metadata } = load(getDefaultMetadata(), range(1, 100), 1);
  expect(load(addGapToMetadata(metadata), range(1, 100 + missed), pages).metadata.dataGaps).toEqual([0]);
});

it("asks again for a list that was empty before an interruption", () => {
  const { metadata } = load(getDefaultMetadata(), [], 1);
  expect(buildNextPageRequestData(metadata)).toBeUndefined();
  expect([...load(addGapToMetadata(metadata), [5], 1).seen]).toEqual([5]);
});

it.each([
  [{ roles: ["seller", "buyer"] }, "roles|buyer,seller"],
  [{ roles: ["seller"], isUnread: true }, "roles|seller|unread"],
  [{ roles: [], isImportant: true, adXID: "A1" }, "roles|all|important|ad|A1"],
] as const)("keeps the list of %j under %s", (query, key) => {
  expect(serializeRoomsQueryForPagination(query)).toBe(key);
});
