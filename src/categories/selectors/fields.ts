import { createSelector } from "reselect";
import { createResourceSelector } from "src/api";
import { EMPTY_ARRAY, EMPTY_OBJECT, Resource } from "src/core";
import {
  CategoryConstants,
  type CategoryField,
  CategoryFieldRole,
  CategoryFieldUtils,
  hasRole,
} from "src/domain";
import { type SearchRootState, selectCurrentSearchParams } from "src/search/engine";
import { DEFAULT_PRICE_FIELD } from "../constants";
import { flattenCategoryFields } from "../fields/flatten";
import type {
  CategoryFieldsByCategory,
  ExtraFieldValues,
  FieldFilterType,
  ServedCategoryField,
} from "../types";
import { createKeyedSelectors } from "./keyed";

const { ALL_CATEGORIES_ID } = CategoryConstants;

type CategoryID = number | null | undefined;

export const selectSortedCategoriesFieldsGroupedByCategory = createSelector(
  [createResourceSelector(Resource.CATEGORY_FIELDS, EMPTY_ARRAY)],
  (fields): CategoryFieldsByCategory => {
    if (fields.length === 0) {
      return EMPTY_OBJECT;
    }
    const groups: Record<number, ServedCategoryField[]> = { [ALL_CATEGORIES_ID]: [] };
    for (const field of fields) {
      const categoryID = field.categoryID ?? ALL_CATEGORIES_ID;
      groups[categoryID] ??= [];
      groups[categoryID].push(field);
    }
    return groups;
  },
);

const selectFieldsOf = createKeyedSelectors((key: string) => {
  const [, categoryID = ALL_CATEGORIES_ID, attribute] = /^(-?\d+)-(.*)$/s.exec(key) ?? [];
  return createSelector(
    [selectSortedCategoriesFieldsGroupedByCategory],
    (groups): readonly ServedCategoryField[] => {
      const shared = groups[ALL_CATEGORIES_ID];
      const own = groups[Number(categoryID)] ?? EMPTY_ARRAY;
      if (!shared) {
        return EMPTY_ARRAY;
      }
      return attribute ? [...own, ...shared.filter((field) => field.attribute === attribute)] : own;
    },
  );
}, 100);

/** A category's own fields with all their choices, and the field of all categories with the attribute. */
export const selectCategoryFields = (
  state: object,
  { categoryID, attribute }: { categoryID?: CategoryID; attribute?: string | null },
): readonly ServedCategoryField[] =>
  selectFieldsOf(`${categoryID ?? ALL_CATEGORIES_ID}-${attribute ?? ""}`)(state);

/** Every search has a record of its own, also an empty one. */
function selectCurrentExtraFields(state: SearchRootState): ExtraFieldValues {
  const { extraFields } = selectCurrentSearchParams(state);
  return extraFields && Object.keys(extraFields).length > 0 ? extraFields : EMPTY_OBJECT;
}

const isFilterable = (field: ServedCategoryField): boolean => hasRole(field, CategoryFieldRole.FILTERABLE);

const selectFiltersOf = createKeyedSelectors(
  (categoryID: number) =>
    createSelector(
      [
        (state: SearchRootState) => selectSortedCategoriesFieldsGroupedByCategory(state)[categoryID],
        selectCurrentExtraFields,
      ],
      (fields, values): readonly CategoryField[] =>
        fields?.length ? flattenCategoryFields(fields.filter(isFilterable), values) : DEFAULT_PRICE_FIELD,
    ),
  50,
);

/** What can be filtered in the category, with the choices that the current search leaves. */
export const selectFlatCategoryFieldsForFilters = (
  state: SearchRootState,
  { categoryID }: { categoryID?: CategoryID },
): readonly CategoryField[] => selectFiltersOf(categoryID ?? ALL_CATEGORIES_ID)(state);

export const selectFlatCategoryFieldByAttribute = (
  state: SearchRootState,
  { categoryID, attribute }: { categoryID?: CategoryID; attribute: string },
): CategoryField | undefined =>
  selectFlatCategoryFieldsForFilters(state, { categoryID }).find((field) => field.attribute === attribute);

/** How each field of the category is filtered. */
export function computeFilterTypesForCategoryFields(
  groups: CategoryFieldsByCategory,
  categoryID: CategoryID,
  values: ExtraFieldValues,
): readonly FieldFilterType[] {
  const fields = groups[categoryID || ALL_CATEGORIES_ID];
  // The price that is offered in place of missing fields has to filter too.
  return (fields?.length ? flattenCategoryFields(fields, values) : DEFAULT_PRICE_FIELD).map((field) => ({
    filterType: CategoryFieldUtils.getFilterType(field),
    attribute: field.attribute,
  }));
}

interface FilterTypesRequest {
  categoryID?: CategoryID;
  extraFields?: ExtraFieldValues | null;
}

export const selectFilterTypesForCategoryFields = createSelector(
  [
    selectSortedCategoriesFieldsGroupedByCategory,
    (_: object, { categoryID }: FilterTypesRequest) => categoryID,
    (_: object, { extraFields }: FilterTypesRequest) => extraFields ?? EMPTY_OBJECT,
  ],
  computeFilterTypesForCategoryFields,
);
