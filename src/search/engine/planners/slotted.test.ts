/*
 * Runs whole jobs through `SearchService` against a backend held in memory, so that planning, the
 * second call and merging are tested together. `readPage` gives each slot a filter with its own
 * number, and the backend reads that number back to answer from the matching total. The first test
 * walks through the pages of 400 generated rules and checks that together they hold each ad
 * exactly once. The others pin down the shares on each page and the number of backend calls.
 */
import { describe, expect, it } from "vitest";
import { FilterKeys, SlotBorrowStrategy, Slots } from "../constants";
import { FilterCollection } from "../filters/collection";
import { ExactFilter, PageFilter } from "../filters/kinds";
import { SearchJob } from "../job";
import { SearchService } from "../service";
import type { SearchBackend, SearchRequest, SearchSettings, SlotRule } from "../types";

/** Holds some numbered ads for each slot and answers as a cluster does. */
function createBackend(totals: readonly number[]): SearchBackend & { calls: number } {
  // Clamps as a paged index would: with 5 ads, offset 4 and `hitsPerPage` 3 it gives min(3, 1) = 1
  // hit, and an offset beyond the total gives none instead of a negative length.
  const answer = ({ filters, hitsPerPage }: SearchRequest) => {
    const slot = filters.getFilterValue<number>("slot", 0);
    const total = totals[slot] ?? 0;
    const offset = filters.getFilterValue<number>(FilterKeys.OFFSET, 0);
    const count = Math.max(0, Math.min(hitsPerPage, total - offset));
    // `position` counts from the start of the slot, not of the page, so slot and position together
    // identify an ad across pages. `SlottedSearchStrategy` counts pages itself and does not read
    // `nbPages`.
    return {
      hits: Array.from({ length: count }, (_, index) => ({ slot, position: offset + index })),
      nbHits: total,
      nbPages: 0,
    };
  };
  const backend = {
    calls: 0,
    search: async (requests: readonly SearchRequest[]) => {
      // Counts calls, not requests: a batch for six slots adds one.
      backend.calls += 1;
      return requests.map(answer) as never;
    },
    facetSearch: async () => [],
  };
  return backend;
}

type Ad = { slot: number; position: number; requestIndex: number };

async function readPage(
  totals: readonly number[],
  rule: Omit<SlotRule, "slots">,
  page: number,
  settings?: SearchSettings,
) {
  // The filters are serialized because the planner runs each slot filter through
  // `deserializeFilter`.
  const slots = totals.map((_, slot) => ({
    filters: [new ExactFilter({ attribute: "slot", value: slot }).serialize()],
  }));
  const backend = createBackend(totals);
  const job = new SearchJob("ads", new FilterCollection().refine(new PageFilter({ value: page })), {
    activeSlotRule: "default",
    slotRules: { activeFor: ["ads"], default: { ...rule, slots } },
    ...settings,
  });
  const response = await new SearchService({ backend, labelRequests: true }).fetchJob<Ad>(job);
  return { ...response, calls: backend.calls };
}

/** The same numbers on every run. */
function createRandom(seed: number) {
  // The product stays below 2^53, so the arithmetic is exact. The seed must not be a multiple of
  // the modulus, or the state would stay 0. For seed 7919 the first state is 382258049, and
  // `random(6)` gives 5.
  let state = seed;
  return (below: number) => {
    state = (state * 48271) % 2147483647;
    return state % below;
  };
}

describe("slots", () => {
  it("bring every ad once, in its slot, whatever runs short or is shut", async () => {
    for (let seed = 1; seed <= 400; seed += 1) {
      const random = createRandom(seed * 7919);
      const totals = Array.from({ length: 1 + random(6) }, () => (random(3) === 0 ? random(4) : random(60)));
      // Some slots have places of their own, some only fill up, some are shut on every other page.
      const kinds = totals.map((_, slot) => (slot === 0 ? 1 + random(6) : random(4) === 0 ? 0 : random(9)));
      const shutEvenPages = totals.map(() => random(5) === 0);
      // A share can depend on the page number, so what a slot has used up by page 3 cannot be
      // found by multiplying one fixed share.
      const shares = (page: number) =>
        kinds.map((share, slot) => (shutEvenPages[slot] && page % 2 === 0 ? Slots.DISABLED : share));
      const borrowStrategy =
        random(2) === 0 ? SlotBorrowStrategy.FROM_BEGINNING : SlotBorrowStrategy.FROM_FOLLOWING;
      const rule = { hitsPerSlot: random(2) === 0 ? shares : kinds, borrowStrategy };
      const seen: string[] = [];
      // Page 1 is read once beforehand, only to learn how many pages to walk through.
      const { nbPages, nbHits } = await readPage(totals, rule, 1);
      for (let page = 1; page <= nbPages; page += 1) {
        const { hits, calls } = await readPage(totals, rule, page);
        const order = hits.map(({ slot }) => slot);
        expect(order).toEqual(order.toSorted((one, other) => one - other));
        // Slot requests go out in slot order in both passes, so the label on a hit must equal its
        // slot.
        expect(hits.every(({ slot, requestIndex }) => slot === requestIndex)).toBe(true);
        expect(calls).toBeLessThanOrEqual(2);
        seen.push(...hits.map(({ slot, position }) => `${slot}/${position}`));
      }
      const all = totals.flatMap((total, slot) =>
        Array.from({ length: total }, (_, position) => `${slot}/${position}`),
      );
      // Both lists keep duplicates, so an ad that is missing and an ad that comes twice each break
      // the equality.
      expect(seen.toSorted(), `seed ${seed}`).toEqual(all.toSorted());
      expect(nbHits).toBe(all.length);
      expect((await readPage(totals, rule, nbPages + 1)).hits).toEqual([]);
    }
  });

  // Each row holds the totals, the shares, the strategy and the hits expected from each slot on
  // each page. In the first row a page has 3 + 2 + 2 = 7 places; slot 0 has one ad, so slot 1
  // fills its two free places and gives 4. On page 2 slot 1 has one ad left and slot 2 gives the
  // other 6.
  it.each<[string, number[], number[], SlotBorrowStrategy, number[][]]>([
    [
      "what follows takes the places of a short slot",
      [1, 5, 9],
      [3, 2, 2],
      SlotBorrowStrategy.FROM_FOLLOWING,
      [
        [1, 4, 2],
        [0, 1, 6],
        [0, 0, 1],
      ],
    ],
    [
      "the first with ads left takes them",
      [9, 5, 1],
      [2, 2, 3],
      SlotBorrowStrategy.FROM_BEGINNING,
      [
        [4, 2, 1],
        [5, 2, 0],
        [0, 1, 0],
      ],
    ],
    [
      "a shut slot takes none",
      [1, 5, 9],
      [3, Slots.DISABLED, 2],
      SlotBorrowStrategy.FROM_BEGINNING,
      [
        [1, 0, 4],
        [0, 0, 5],
      ],
    ],
    [
      "other negative shares count as none",
      [1, 5],
      [3, -7],
      SlotBorrowStrategy.FROM_FOLLOWING,
      [
        [1, 2],
        [0, 3],
      ],
    ],
  ])("share pages out: %s", async (_, totals, hitsPerSlot, borrowStrategy, pages) => {
    const rule = { hitsPerSlot, borrowStrategy };
    for (const [index, expected] of pages.entries()) {
      const { hits, nbPages } = await readPage(totals, rule, index + 1);
      expect(totals.map((_total, slot) => hits.filter((hit) => hit.slot === slot).length)).toEqual(expected);
      expect(nbPages).toBe(pages.length);
    }
  });

  it("ask again only when a page holds other ads than first asked for", async () => {
    const rule = { hitsPerSlot: [3, 2] };
    expect((await readPage([30, 30], rule, 2)).calls).toBe(1);
    // Slot 0 has one ad left for page 2, so slot 1 must give 4 where the first pass asked for 2.
    // With 30 ads in each slot the first plan already fits.
    expect((await readPage([4, 30], rule, 2)).calls).toBe(2);
    expect(await readPage([4, 30], rule, 1, { ignoreNotEnoughHits: true })).toMatchObject({
      calls: 1,
      nbHits: 34,
    });
  });
});
