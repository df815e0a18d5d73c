/*
 * Defines the sort orders of a search as data: each option has a key that identifies it and the
 * attributes to sort by. `createSortOptions` gathers those that can be selected, building the
 * price orders for the given price field and picking the relevance order by whether there is a
 * typed query. The other exports work from the key alone: they give its label or tell what kind of
 * order it is.
 */
import type { Translator } from "src/core";
import { SearchRequestOrder, SearchRequestSortType } from "./constants";
import type { SortAttribute, SortOption } from "./types";

export const SortOptionKey = Object.freeze({
  MOST_RELEVANT: "desc-relevance",
  NEWLY_LISTED: "desc-creation",
  CLOSEST_TO_ME: "closest-to-me",
  LOWEST_PRICE: "asc-price",
  HIGHEST_PRICE: "desc-price",
  VERIFIED_ACCOUNT_FIRST: "verified-account-first",
  /** The order of featured slots, never chosen by hand. */
  NEWEST_FEATURED: "newest-featured-ads",
} as const);
/**
 * Shares its name with the object, so one import serves as both value and type.
 */
export type SortOptionKey = (typeof SortOptionKey)[keyof typeof SortOptionKey];

/**
 * `MOST_RELEVANT` and `NEWEST_FEATURED` are missing on purpose: for them `isChosenByHand` is
 * false.
 */
const CHOSEN_BY_HAND: readonly string[] = [
  SortOptionKey.NEWLY_LISTED,
  SortOptionKey.CLOSEST_TO_ME,
  SortOptionKey.LOWEST_PRICE,
  SortOptionKey.HIGHEST_PRICE,
  SortOptionKey.VERIFIED_ACCOUNT_FIRST,
];

/** All other orders are the marketplace's own, and in these ads that hold the typed words themselves come first. */
export const isChosenByHand = ({ key }: SortOption): boolean => CHOSEN_BY_HAND.includes(key);

/** Under these a search leaves out ads whose price is on request. */
export const EXCLUDE_PRICE_TYPE_SORT_OPTIONS: readonly string[] = [
  SortOptionKey.LOWEST_PRICE,
  SortOptionKey.HIGHEST_PRICE,
];

const { ASC, DESC } = SearchRequestOrder;

/**
 * The order of the names matters: each later one only settles ties left by those before it.
 */
const descending = (...names: string[]): SortAttribute[] => names.map((name) => ({ name, order: DESC }));

export const newlyListedBasedOption = {
  type: SearchRequestSortType.ATTRIBUTES,
  key: SortOptionKey.NEWLY_LISTED,
  attributes: descending("timestamp", "id"),
} satisfies SortOption;

/**
 * Sorts by the same attributes as `newlyListedBasedOption`. Only the key differs, and with it the
 * label and the answer of `isChosenByHand`.
 */
export const mostRelevantOption = {
  type: SearchRequestSortType.ATTRIBUTES,
  key: SortOptionKey.MOST_RELEVANT,
  attributes: descending("timestamp", "id"),
} satisfies SortOption;

/**
 * Keeps the key of `mostRelevantOption`, so both count as the same choice although this one sorts
 * by score first.
 */
export const mostRelevantWithPhrasePriorityOption = {
  type: SearchRequestSortType.CONSTANT_SCORE,
  key: SortOptionKey.MOST_RELEVANT,
  attributes: descending("_score", "timestamp"),
} satisfies SortOption;

export const verifiedAccountFirstOption = {
  type: SearchRequestSortType.ATTRIBUTES,
  key: SortOptionKey.VERIFIED_ACCOUNT_FIRST,
  attributes: descending("extraFields.seller_verified", "productScore", "timestamp", "id"),
} satisfies SortOption;

/**
 * Both price fields run in the same direction, but `id` stays descending: of two ads at 100, the
 * one with the higher id comes first under either price order.
 */
function createPriceOption(key: string, order: SearchRequestOrder, extraPriceFieldName: string): SortOption {
  return {
    type: SearchRequestSortType.ATTRIBUTES,
    key,
    attributes: [
      { name: "extraFields.price", order },
      { name: extraPriceFieldName, order },
      { name: "id", order: DESC },
    ],
  };
}

interface SortOptionsInput {
  /** Where ads without a price, such as jobs, keep theirs. */
  extraPriceFieldName: string;
  /**
   * Changes only the option under `MOST_RELEVANT`.
   */
  withFreeTextQuery?: boolean;
}

/**
 * As the key of a `Record` it makes `createSortOptions` fail to compile when a new selectable key
 * has no option.
 */
type SelectableSortOptionKey = Exclude<SortOptionKey, typeof SortOptionKey.NEWEST_FEATURED>;

/** By key, in the order of the sort screen. */
export function createSortOptions({
  extraPriceFieldName,
  withFreeTextQuery = false,
}: SortOptionsInput): Record<SelectableSortOptionKey, SortOption> {
  // String keys like these keep the order they are written in, so moving an entry moves it for
  // whoever lists the options.
  return {
    [SortOptionKey.MOST_RELEVANT]: withFreeTextQuery
      ? mostRelevantWithPhrasePriorityOption
      : mostRelevantOption,
    [SortOptionKey.NEWLY_LISTED]: newlyListedBasedOption,
    [SortOptionKey.CLOSEST_TO_ME]: {
      type: SearchRequestSortType.GEO_DISTANCE,
      key: SortOptionKey.CLOSEST_TO_ME,
      attribute: { name: "geo_point", order: ASC, value: [0, 0], unit: "m" },
    },
    [SortOptionKey.LOWEST_PRICE]: createPriceOption(SortOptionKey.LOWEST_PRICE, ASC, extraPriceFieldName),
    [SortOptionKey.HIGHEST_PRICE]: createPriceOption(SortOptionKey.HIGHEST_PRICE, DESC, extraPriceFieldName),
    [SortOptionKey.VERIFIED_ACCOUNT_FIRST]: verifiedAccountFirstOption,
  };
}

/**
 * The text is looked up on each call with the translator passed in. `NEWEST_FEATURED` and unknown
 * keys have no label and give undefined.
 */
export function getSortOptionLabel(i18n: Translator, key: string): string | undefined {
  switch (key) {
    case SortOptionKey.MOST_RELEVANT:
      return i18n._("Most relevant");
    case SortOptionKey.NEWLY_LISTED:
      return i18n._("Newly listed");
    case SortOptionKey.CLOSEST_TO_ME:
      return i18n._("Close to me");
    case SortOptionKey.LOWEST_PRICE:
      return i18n._("Lowest price");
    case SortOptionKey.HIGHEST_PRICE:
      return i18n._("Highest price");
    case SortOptionKey.VERIFIED_ACCOUNT_FIRST:
      return i18n._("Verified accounts first");
    default:
      return undefined;
  }
}
