import { useCallback, useEffect } from "react";
import { useDispatch } from "react-redux";
import { firstLoad, loadResource, ResourceFetchReason, useIsResourceInFetchState } from "src/api";
import { Resource, useSelector } from "src/core";
import { AdPurpose, type Category, CategoryConstants } from "src/domain";
import {
  type CategoryReference,
  selectCategoriesAsDict,
  selectCategoriesAsDictBySlug,
  selectCategory,
  selectCategoryByExternalID,
  selectCategoryBySlug,
  selectCategoryFields,
  selectDistinctCategoryNames,
  selectIsBTTFeaturedEnabledForCategory,
  selectPopularCategories,
  selectSortedCategories,
} from "./selectors";
import type { ServedCategoryField } from "./types";

export const useCategoriesAsDict = () => useSelector(selectCategoriesAsDict);
export const useCategoriesAsDictBySlug = () => useSelector(selectCategoriesAsDictBySlug);

export const useCategory = (id?: number | null) => useSelector((state: object) => selectCategory(state, id));
export const useCategoryByExternalID = (externalID?: string | null) =>
  useSelector((state: object) => selectCategoryByExternalID(state, externalID));
export const useCategoryBySlug = (slug?: string | null) =>
  useSelector((state: object) => selectCategoryBySlug(state, slug));

/** For a category that stands alone, without those above it. */
export const useDistinctCategoryName = (category?: Category | null): string | undefined =>
  useSelector(selectDistinctCategoryNames)[category?.id ?? Number.NaN] ?? category?.displayName;

export const useCategoryPurpose = (id?: number | null): AdPurpose =>
  useCategory(id)?.purpose ?? AdPurpose.FOR_SALE;

export const useSortedCategories = () => useSelector(selectSortedCategories);
export const usePopularCategories = () => useSelector(selectPopularCategories);

/** Whether the category tree is still awaited; a refresh behind it doesn't count. */
export const useIsFetching = (): boolean => useIsResourceInFetchState(Resource.CATEGORIES, firstLoad);

/** Completes a category record that may hold its id alone. */
export function useGetFullCategory(): (category: Pick<Category, "id">) => Category | undefined {
  const categories = useCategoriesAsDict();
  return useCallback(({ id }) => categories[id], [categories]);
}

export const useIsBTTFeaturedEnabledForCategory = (category: CategoryReference): boolean =>
  useSelector((state: object) => selectIsBTTFeaturedEnabledForCategory(state, category));

export function useLoadCategoryFieldsOnMount(
  reason: ResourceFetchReason = ResourceFetchReason.FULL_FOREGROUND_REFRESH,
): void {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(loadResource(Resource.CATEGORY_FIELDS, reason));
  }, [dispatch, reason]);
}

export const useSortedCategoryFields = (
  categoryID?: number | null,
  attribute?: string | null,
): readonly ServedCategoryField[] =>
  useSelector((state: object) => selectCategoryFields(state, { categoryID, attribute }));

export const useCategoryFieldForAttribute = (
  categoryID: number | null | undefined,
  attribute: string,
): ServedCategoryField | undefined =>
  useSortedCategoryFields(categoryID ?? CategoryConstants.ALL_CATEGORIES_ID).find(
    (field) => field.attribute === attribute,
  );
