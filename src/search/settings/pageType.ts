/*
 * Chooses the layout of a search from its sort option, its category's roles, the edition's
 * settings and a feature flag. A sort by verified accounts decides at once; otherwise a role or
 * the edition's default gives a type, which the flag may turn into an expanded-radius one.
 */
import { selectEnableAutomaticRadiusSlots } from "src/api";
import { SearchPageSearchType, select } from "src/core";
import { type Category, CategoryRole, type SearchParams } from "src/domain";
import { SortOptionKey } from "src/search/engine";
import type { SagaGenerator } from "typed-redux-saga";
import { getEditionSettings } from "./editionSettings";

const { DEFAULT, FEATURED_REGULAR_GROUPED, PAID_FIRST, PAID_FIRST_SLOTTED, VERIFIED_FIRST } =
  SearchPageSearchType;

const PAGE_TYPE_OF_ROLE: Readonly<Partial<Record<CategoryRole, SearchPageSearchType>>> = {
  [CategoryRole.SEARCH_TYPE_PAID_FIRST]: PAID_FIRST,
  [CategoryRole.SEARCH_TYPE_PAID_FIRST_SLOTTED]: PAID_FIRST_SLOTTED,
  [CategoryRole.SEARCH_TYPE_FEATURED_GROUPED]: FEATURED_REGULAR_GROUPED,
  [CategoryRole.SEARCH_TYPE_CIRCLE_BASED_SLOTTING]: SearchPageSearchType.CIRCLE_BASED_SLOTTING,
};

/**
 * The first role in the category's own order that has an entry wins; roles without one map to
 * undefined and are passed over.
 */
const getPageTypeFromCategoryRole = (category: Category | null | undefined) =>
  category?.roles?.map((role) => PAGE_TYPE_OF_ROLE[role]).find(Boolean);

/** How a page of the search is split into slots. */
export function* computeSearchPageType({
  category,
  sortOption,
}: SearchParams): SagaGenerator<SearchPageSearchType> {
  if (sortOption?.key === SortOptionKey.VERIFIED_ACCOUNT_FIRST) {
    return VERIFIED_FIRST;
  }
  const { defaultSearchPageType } = yield* getEditionSettings();
  const type = getPageTypeFromCategoryRole(category) ?? defaultSearchPageType;
  if (type === PAID_FIRST || type === PAID_FIRST_SLOTTED) {
    // Any sort but relevance drops a paid-first type for the edition's default, and returns before
    // the flag is read.
    return sortOption?.key === SortOptionKey.MOST_RELEVANT ? type : defaultSearchPageType;
  }
  if (!(yield* select(selectEnableAutomaticRadiusSlots))) {
    return type;
  }
  // With the flag on, even a circle-based category ends up with the expanded radius.
  return type === FEATURED_REGULAR_GROUPED
    ? SearchPageSearchType.EXPANDED_RADIUS_PRODUCT_GROUPED
    : SearchPageSearchType.EXPANDED_RADIUS;
}

/** Whether each slot says by itself where it looks: in the place, or in rings around it. */
export const placesLocationInSlots = (type: SearchPageSearchType): boolean =>
  type !== DEFAULT && type !== FEATURED_REGULAR_GROUPED && type !== VERIFIED_FIRST;
