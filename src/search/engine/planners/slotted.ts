/*
 * Plans a page from the slot rule and the totals, and turns the plan into one request for each
 * slot. Control runs from `buildRequests` to `shouldRefetch`, then through `refetch` if needed,
 * and ends in `mergeResponses` or `stripHits`. No plan is stored: each step works it out again, so
 * all calls for one search must get the same filters. The position of a request is what ties a
 * response to its slot, with the facets response behind the last slot.
 */
import { FilterKeys, MAX_RESULT_WINDOW } from "../constants";
import { SearchConfigError } from "../errors";
import type { FilterCollection } from "../filters/collection";
import { deserializeFilter } from "../filters/deserialize";
import { ExactFilter } from "../filters/kinds";
import type { CompletedSettings } from "../settings";
import type { SearchRequest, SearchResponse, SearchSlot, SlotRule } from "../types";
import { createFacetsRequest, createHitsRequest, getPage } from "./requests";
import { countPages, planPage, type SlotPart, type SlotPlanRule } from "./slotPlan";
import type { GroupedResponses, SearchStrategy } from "./types";

/**
 * With endless totals no slot has to borrow, so the plan follows the shares alone: shares 3 and 2
 * put page 2 at offsets 3 and 2.
 */
const UNKNOWN_TOTAL = Number.POSITIVE_INFINITY;

/**
 * Splits each page into slots, each a request of its own. How many hits a slot has is known only from its response: the
 * first pass asks as if no slot ran short, a second one asks for what the page really holds where that differs.
 */
export class SlottedSearchStrategy implements SearchStrategy {
  readonly requestMapping: ReadonlyMap<number, number>;
  readonly #settings: CompletedSettings;
  readonly #indexName: string;
  readonly #rule: SlotRule;
  readonly #plan: SlotPlanRule;

  constructor(settings: CompletedSettings, indexName: string) {
    // A missing name falls back to `default`. An unknown rule fails here, before any request is
    // built.
    const rule = settings.slotRules?.[settings.activeSlotRule ?? "default"];
    if (!rule) {
      throw new SearchConfigError(`There is no slot rule "${settings.activeSlotRule}"`);
    }
    this.#settings = settings;
    this.#indexName = indexName;
    this.#rule = rule;
    // The flag is part of the plan, so both passes and the page count follow the same borrowing
    // rule.
    this.#plan = { ...rule, withoutBorrowing: settings.ignoreNotEnoughHits };
    this.requestMapping = new Map(rule.slots.map((_, slot) => [slot, slot]));
  }

  buildRequests(filters: FilterCollection): SearchRequest[] {
    const facetsRequest = createFacetsRequest(this.#indexName, filters, this.#settings);
    return [
      ...this.#askForSlots(filters, this.#planFirstPass(filters)),
      ...(facetsRequest ? [facetsRequest] : []),
    ];
  }

  splitResponses(responses: readonly SearchResponse[]): { groupedResponses: GroupedResponses } {
    // With three slots, responses 0 to 2 are hits and response 3, if there is one, holds the
    // facets.
    const slotCount = this.#rule.slots.length;
    return {
      groupedResponses: { hits: responses.slice(0, slotCount), facets: responses[slotCount] ?? null },
    };
  }

  shouldRefetch(filters: FilterCollection, responses: readonly SearchResponse[]): boolean {
    const asked = this.#planFirstPass(filters);
    const planned = this.#planWithTotals(filters, responses);
    // A smaller count needs no new call, since merging cuts the surplus off, and a slot that gives
    // nothing may have any offset. The offset is compared first: without an asked part that test
    // is already true, so `asked[slot].count` is not reached.
    return planned.some(
      ({ offset, count }, slot) => count > 0 && (offset !== asked[slot]?.offset || count > asked[slot].count),
    );
  }

  refetch(filters: FilterCollection, grouped: GroupedResponses): SearchRequest[] {
    // Asks for all slots again, even unchanged ones, to keep positions equal to slots. Facets are
    // not asked for again; merging takes them from the first pass.
    return this.#askForSlots(filters, this.#planWithTotals(filters, grouped.hits));
  }

  hitsExhausted(filters: FilterCollection, responses: readonly SearchResponse[]): boolean {
    // The responses may still hold hits here. With totals 1 and 4 and shares 3 and 2, following
    // slots borrowing, page 1 holds all five ads; the first pass for page 2 finds two of them
    // again at offset 2, but the plan gives both slots 0.
    return this.#planWithTotals(filters, responses).every(({ count }) => count === 0);
  }

  stripHits(filters: FilterCollection, responses: readonly SearchResponse[]): SearchResponse {
    const { groupedResponses } = this.splitResponses(responses);
    return { ...this.mergeResponses(filters, responses, groupedResponses), hits: [] };
  }

  mergeResponses(
    filters: FilterCollection,
    responses: readonly SearchResponse[],
    grouped: GroupedResponses,
  ): SearchResponse {
    // Slots that are not counted stay out of `nbHits` but still give hits and still add to the
    // page count.
    const counted = grouped.hits.filter((_, slot) => this.#rule.slots[slot]?.counted);
    const planned = this.#planWithTotals(filters, grouped.hits);
    return {
      hits: planned.flatMap(({ count }, slot) => responses[slot]?.hits.slice(0, count) ?? []),
      nbHits: counted.reduce((sum, { nbHits }) => sum + nbHits, 0),
      nbPages: countPages(this.#plan, this.#totalsOf(grouped.hits)),
      exhaustiveNbHits: counted.every(({ exhaustiveNbHits }) => exhaustiveNbHits ?? true),
      ...(grouped.facets?.facets ? { facets: grouped.facets.facets } : {}),
    };
  }

  #planFirstPass(filters: FilterCollection): SlotPart[] {
    return planPage(
      this.#plan,
      this.#rule.slots.map(() => UNKNOWN_TOTAL),
      getPage(filters),
    );
  }

  #planWithTotals(filters: FilterCollection, responses: readonly SearchResponse[]): SlotPart[] {
    return planPage(this.#plan, this.#totalsOf(responses), getPage(filters));
  }

  #totalsOf(responses: readonly SearchResponse[]): number[] {
    // A slot without a response counts as empty. The cap keeps the plan within the result window,
    // while `nbHits` is summed without it.
    return this.#rule.slots.map((_, slot) => Math.min(responses[slot]?.nbHits ?? 0, MAX_RESULT_WINDOW));
  }

  #askForSlots(filters: FilterCollection, parts: readonly SlotPart[]): SearchRequest[] {
    const settings = { ...this.#settings, facets: [] };
    // A slot with count 0 still gets a request, because leaving it out would shift the responses
    // of the slots after it.
    return this.#rule.slots.map((slot, position) => {
      const { offset, count } = parts[position] ?? { offset: 0, count: 0 };
      return {
        ...createHitsRequest(this.#indexName, addSlotFilters(filters, slot, offset), settings),
        hitsPerPage: count,
        sort: slot.sort ?? settings.sort,
      };
    });
  }
}

/**
 * Slots advance at different speeds, so one page number cannot say where each begins; the planned
 * offset does that instead.
 */
function addSlotFilters(filters: FilterCollection, slot: SearchSlot, offset: number): FilterCollection {
  return filters
    .copy([FilterKeys.PAGE, FilterKeys.OFFSET])
    .refineMultiple((slot.filters ?? []).map(deserializeFilter))
    .refine(new ExactFilter({ attribute: FilterKeys.OFFSET, value: offset }));
}
