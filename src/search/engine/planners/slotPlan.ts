import { SlotBorrowStrategy, Slots } from "../constants";
import type { SlotRule, SlotShares } from "../types";

/** What one slot gives to one page: `count` of its hits from the position `offset` on. */
export interface SlotPart {
  offset: number;
  count: number;
}

export interface SlotPlanRule extends Pick<SlotRule, "hitsPerSlot" | "borrowStrategy"> {
  /** Places that a short slot leaves stay empty. */
  withoutBorrowing?: boolean;
}

/** Rules may shut slots on some pages, so a page without hits need not be the end. */
const EMPTY_PAGES_AT_END = 50;

const isShut = (share: number | undefined) => share === undefined || share === Slots.DISABLED;

function takeShares(shares: SlotShares, left: readonly number[]): number[] {
  return left.map((hits, slot) => Math.min(Math.max(shares[slot] ?? 0, 0), hits));
}

/** Gives the places that short slots leave to other slots, as far as these have hits. */
function borrow(rule: SlotPlanRule, shares: SlotShares, left: readonly number[], counts: number[]): void {
  const shortages = counts.map((count, slot) => Math.max(shares[slot] ?? 0, 0) - count);
  const fromBeginning = rule.borrowStrategy === SlotBorrowStrategy.FROM_BEGINNING;
  let places = fromBeginning ? shortages.reduce((sum, shortage) => sum + shortage, 0) : 0;
  counts.forEach((count, slot) => {
    const taken = isShut(shares[slot]) ? 0 : Math.min(places, (left[slot] ?? 0) - count);
    counts[slot] = count + taken;
    places += (fromBeginning ? 0 : (shortages[slot] ?? 0)) - taken;
  });
}

/** The pages of a search from the first on, for slots that hold these totals of hits. */
function* walkPages(rule: SlotPlanRule, totals: readonly number[]): Generator<SlotPart[], never> {
  const offsets = totals.map(() => 0);
  for (let page = 1; ; page += 1) {
    const shares = typeof rule.hitsPerSlot === "function" ? rule.hitsPerSlot(page) : rule.hitsPerSlot;
    const left = totals.map((total, slot) => total - (offsets[slot] ?? 0));
    const counts = takeShares(shares, left);
    if (!rule.withoutBorrowing) {
      borrow(rule, shares, left, counts);
    }
    yield counts.map((count, slot) => ({ offset: offsets[slot] ?? 0, count }));
    counts.forEach((count, slot) => {
      offsets[slot] = (offsets[slot] ?? 0) + count;
    });
  }
}

export function planPage(rule: SlotPlanRule, totals: readonly number[], page: number): SlotPart[] {
  const pages = walkPages(rule, totals);
  let parts = pages.next().value;
  for (let current = 1; current < page; current += 1) {
    parts = pages.next().value;
  }
  return parts;
}

/** The number of the last page that has any hit. */
export function countPages(rule: SlotPlanRule, totals: readonly number[]): number {
  let left = totals.reduce((sum, total) => sum + total, 0);
  let lastWithHits = 0;
  let page = 0;
  for (const parts of walkPages(rule, totals)) {
    if (left <= 0 || page - lastWithHits >= EMPTY_PAGES_AT_END) {
      return lastWithHits;
    }
    page += 1;
    const count = parts.reduce((sum, part) => sum + part.count, 0);
    if (count > 0) {
      lastWithHits = page;
      left -= count;
    }
  }
  return lastWithHits;
}
