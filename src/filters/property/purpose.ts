import { useDispatch } from "react-redux";
import { selectPropertyGrouppedSubCategories } from "src/categories/selectors";
import { type DraftSearchFiltersType, FilterValues, useSelector } from "src/core";
import { CategorySlug } from "src/domain";
import { setDraftSearchFiltersFromParams, useDraftSearchFilterValue } from "../searchDrafts";

export const { PROPERTY_FOR_RENT, PROPERTY_FOR_SALE } = CategorySlug;

export type Purpose = typeof PROPERTY_FOR_RENT | typeof PROPERTY_FOR_SALE;

/** Whether a draft looks for property to buy or to rent; null while it has no category. */
export function useDraftPurpose(key: DraftSearchFiltersType) {
  const dispatch = useDispatch();
  const kinds = useSelector(selectPropertyGrouppedSubCategories);
  const category = useDraftSearchFilterValue(FilterValues.category, key);
  const isAmong = (purpose: Purpose, by: "id" | "slug") =>
    kinds[purpose].some((kind) => kind[by] === category?.[by]);
  // Both purposes may have a kind with one slug, such as "houses".
  const isForRent =
    isAmong(PROPERTY_FOR_RENT, "slug") &&
    (isAmong(PROPERTY_FOR_RENT, "id") || !isAmong(PROPERTY_FOR_SALE, "id"));
  const purpose: Purpose | null = category && (isForRent ? PROPERTY_FOR_RENT : PROPERTY_FOR_SALE);
  const choosePurpose = (next: Purpose | null) => {
    if (next !== purpose) {
      dispatch(setDraftSearchFiltersFromParams(key, { category: next && kinds[next][0], extraFields: null }));
    }
  };
  return { category, purpose, choosePurpose, kinds: kinds[purpose ?? PROPERTY_FOR_SALE] };
}
