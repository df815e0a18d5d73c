import { select } from "src/core";
import type { SearchParams } from "src/domain";
import { type FilterCollection, FilterKeys, getFilterCollection } from "src/search/engine";
import type { SagaGenerator } from "typed-redux-saga";

/** The filters of a search whose text narrowed itself to a category, for as long as nothing else is chosen. */
let narrowed: FilterCollection | undefined;

const withoutPage = (filters: FilterCollection) => filters.copy([FilterKeys.PAGE]);
const isNarrowed = (filters: FilterCollection) => narrowed?.equals(withoutPage(filters)) ?? false;

export function forgetFoundCategory(): void {
  narrowed = undefined;
}

/** Keeps in mind whether the category of a search was found for its text or chosen by the person. */
export function rememberWhoChoseCategory(filters: FilterCollection, wasFound: boolean): void {
  narrowed = wasFound || isNarrowed(filters) ? withoutPage(filters) : undefined;
}

/** Nobody chose the category that a text found, so it goes with the text and the place that it was found for. */
export function* dropFoundCategory(current: SearchParams, change: SearchParams): SagaGenerator<SearchParams> {
  const isAnother = change.freeTextQuery !== undefined || change.location !== undefined;
  return isAnother && isNarrowed(yield* select(getFilterCollection))
    ? { ...current, category: null }
    : current;
}
