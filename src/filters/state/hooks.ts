import isEqual from "fast-deep-equal";
import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { selectSearchFuzzySettings } from "src/api";
import {
  computeFilterTypesForCategoryFields,
  selectCategoryHierarchy,
  selectSortedCategoriesFieldsGroupedByCategory,
} from "src/categories/selectors";
import { EMPTY_ARRAY, FilterValues, useSelector } from "src/core";
import type { Category, SearchParams } from "src/domain";
import {
  type Circle,
  EXTRA_FIELDS_PREFIX,
  type FilterCollection,
  getFilterCollection,
} from "src/search/engine";
import { setFilterForCategoryFieldAction, setFiltersFromParamsAction } from "../actions";
import { selectCategoryFilterValue, selectLocationFilterValue } from "../selectors";
import type { FieldValue } from "../types";
import { createFiltersFromSearchParams } from "./collection";

type Identified = { externalID: string } | null;
type Radius = Pick<Circle, "radius">;

const externalIDComparator = (one: Identified, other: Identified) => one?.externalID === other?.externalID;
const radiusComparator = (one: Radius | null, other: Radius | null) => one?.radius === other?.radius;

export const multipleChoiceComparator: (one: unknown, other: unknown) => boolean = isEqual;

/** Every change makes a new collection, so a control draws anew only when `isSame` says that its own value differs. */
export const useExistingFilterValue = <Value>(
  key: string,
  fallback: Value,
  isSame: (one: Value, other: Value) => boolean,
): Value => useSelector((state) => getFilterCollection(state).getFilterValue<Value>(key) || fallback, isSame);

export const useCategoryFilterValue = () => useSelector(selectCategoryFilterValue, externalIDComparator);
export const useLocationFilterValue = () => useSelector(selectLocationFilterValue, externalIDComparator);

export const useLocationRadiusFilterValue = (fallback: Radius | null = null) =>
  useExistingFilterValue(FilterValues.locationRadius, fallback, radiusComparator);

/** Lists and ranges are compared by what they hold. */
export const useExistingCategoryFieldFilterValue = (attribute: string, fallback: FieldValue = null) =>
  useSelector(
    (state) => getFilterCollection(state).getFilterValue(EXTRA_FIELDS_PREFIX + attribute, fallback),
    multipleChoiceComparator,
  );

/** From the top level down to the searched category. */
export const useActiveCategoryHierarchy = (): readonly Category[] =>
  useSelector((state) => selectCategoryHierarchy(state, selectCategoryFilterValue(state)?.id) ?? EMPTY_ARRAY);

/** For searches that run outside the store. */
export function useCreateFiltersFromSearchParams(): (params: SearchParams) => FilterCollection {
  const fields = useSelector(selectSortedCategoriesFieldsGroupedByCategory);
  const fuzzy = useSelector(selectSearchFuzzySettings);
  return useCallback(
    (params) => {
      const types = computeFilterTypesForCategoryFields(
        fields,
        params.category?.id,
        params.extraFields ?? {},
      );
      return createFiltersFromSearchParams(types, params, {}, { fuzzy });
    },
    [fields, fuzzy],
  );
}

export function useSetFiltersFromParams(): (params: SearchParams) => void {
  const dispatch = useDispatch();
  return useCallback((params) => void dispatch(setFiltersFromParamsAction(params)), [dispatch]);
}

export function useSetFilterForCategoryField() {
  const dispatch = useDispatch();
  return useCallback(
    (...change: Parameters<typeof setFilterForCategoryFieldAction>) =>
      void dispatch(setFilterForCategoryFieldAction(...change)),
    [dispatch],
  );
}
