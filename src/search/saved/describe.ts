import { createSelector } from "reselect";
import { flattenCategoryFields, formatExtraFields, selectCategoryFields } from "src/categories";
import { DEFAULT_PRICE_FIELD } from "src/categories/constants";
import {
  _,
  displayPriorityComparator,
  formatNumber,
  joinWithCommas,
  type RootState,
  withCurrency,
} from "src/core";
import { AdExtraFieldsKeys, type CategoryField, CategoryFieldUtils, type SavedSearch } from "src/domain";
import { describePriceRange, toChosenValues, toRange } from "src/filters/state";
import type { FieldValue } from "src/filters/types";
import { type EventParameters, getExtraFieldsData, getLocationVariables } from "src/tracking";
import type { SavedSearchRow } from "./types";

type Params = SavedSearch["params"];

/** Where names in the list contain the plain name, their number is added to it. */
export function computeSavedSearchName(
  params: Params,
  searches: readonly Pick<SavedSearch, "name">[],
): string {
  const keywordOrCategory = params.freeTextQuery || params.category?.name;
  const locationName = params.location?.name ?? _("All country");
  const base = keywordOrCategory
    ? _("{keywordOrCategory} in {locationName}", { keywordOrCategory, locationName })
    : _("My saved search");
  let count = searches.filter(({ name }) => name.includes(base)).length;
  // After an older search was deleted, this number may be taken.
  while (searches.some(({ name }) => name === `${base} - ${count}`)) {
    count += 1;
  }
  return count === 0 ? base : `${base} - ${count}`;
}

/** The fields of the search's category, with the choices that its values leave. */
export const selectFieldsOfSearch = createSelector(
  [
    (state: RootState, { category }: Params) => selectCategoryFields(state, { categoryID: category?.id }),
    (_state: RootState, { extraFields }: Params) => extraFields,
  ],
  (fields, values): readonly CategoryField[] =>
    fields.length > 0 ? flattenCategoryFields(fields, values ?? {}) : DEFAULT_PRICE_FIELD,
);

export const transformSavedSearchForTracking = (
  params: Params,
  fields: readonly CategoryField[],
): EventParameters => ({
  categoryID: params.category?.externalID,
  search_keyword: params.freeTextQuery,
  ...getExtraFieldsData(params.extraFields, fields),
  ...getLocationVariables(params.location?.hierarchy),
  skipUserLocationTracking: true,
});

function describeRange(value: FieldValue, { attribute }: CategoryField, currency: string): string {
  const { min = null, max = null } = toRange(value);
  if (attribute === AdExtraFieldsKeys.PRICE) {
    return min === max ? withCurrency(formatNumber(min ?? 0)) : describePriceRange({ min, max }, currency);
  }
  if (min === null || max === null) {
    return min === null ? _("Any - {0}", { 0: String(max) }) : _("{0} - Any", { 0: String(min) });
  }
  return min === max ? String(min) : `${min} - ${max}`;
}

function formatSearchFields(
  { extraFields }: Params,
  fields: readonly CategoryField[],
  currency: string,
): SavedSearchRow[] {
  const row =
    (write: (value: FieldValue, field: CategoryField) => string) =>
    (value: FieldValue, field: CategoryField) => ({
      label: field.name,
      displayPriority: field.displayPriority,
      value: write(value, field),
    });
  const labels = row((value, { choices, choiceGroups }) =>
    CategoryFieldUtils.getDisplayValueFromChoices(
      choices.length > 0 ? choices : choiceGroups.flatMap((group) => group.choices),
      toChosenValues(value),
      "",
    ),
  );
  const numbers = row((value) =>
    joinWithCommas(toChosenValues(value).map((one) => formatNumber(Number(one)))),
  );
  const texts = row((value) => joinWithCommas(toChosenValues(value)));
  const rows = formatExtraFields(extraFields ?? {}, fields, {
    formatSingleEnumField: labels,
    formatMultipleEnumField: labels,
    formatSingleNumericField: numbers,
    formatMultipleNumericField: numbers,
    formatSingleDefaultField: texts,
    formatMultipleDefaultField: texts,
    formatRangeField: row((value, field) => describeRange(value, field, currency)),
  });
  return Object.values(rows)
    .filter(({ value }) => value !== "")
    .sort(displayPriorityComparator);
}

/** A saved search's filter values in words, in the order of their fields. */
export const selectFormattedExtraFields = createSelector(
  [
    (_state: RootState, { params }: Pick<SavedSearch, "params">) => params,
    (state: RootState, { params }: Pick<SavedSearch, "params">) => selectFieldsOfSearch(state, params),
    (_state: RootState, _search: Pick<SavedSearch, "params">, currencyLabel: string) => currencyLabel,
  ],
  formatSearchFields,
);
