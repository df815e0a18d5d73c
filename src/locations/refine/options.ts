import { selectCategoryHierarchyIDs } from "src/categories/selectors";
import { DraftSearchFiltersType, FilterValues, LocationRefineAction, type RootState, select } from "src/core";
import { CATEGORY_LOCATION_MAX_DEPTH, type Category, type Location, LocationUtils } from "src/domain";
import { selectDraftFilterValue } from "src/filters/searchDrafts/selectors";
import { selectCategoryFilterValue } from "src/filters/selectors";
import { selectDraftAdCategory } from "src/posting/selectors";
import type { SagaGenerator } from "typed-redux-saga";
import type { LocationRow } from "../types";

const DEFAULT_MIN_LEVEL = 2;

export const isForSelling = (type: LocationRefineAction): boolean =>
  type === LocationRefineAction.REFINE_FOR_SELL_AND_GO_BACK;

const selectDraftCategory = (state: RootState, draftFilterName: DraftSearchFiltersType) =>
  selectDraftFilterValue(state, { attribute: FilterValues.category, draftFilterName });

/** The category whose limits hold for whoever asks for a place. */
export function getCategoryFromRefinementAction(
  state: RootState,
  type: LocationRefineAction,
): Category | null {
  switch (type) {
    case LocationRefineAction.REFINE_FOR_SELL_AND_GO_BACK:
      return selectDraftAdCategory(state) ?? null;
    case LocationRefineAction.REFINE_FOR_PROPERTY_VERTICAL:
      return selectDraftCategory(state, DraftSearchFiltersType.PROPERTY_VERTICAL);
    case LocationRefineAction.REFINE_FOR_SELLER_PROFILE_FILTERS:
      return selectDraftCategory(state, DraftSearchFiltersType.USER_PROFILE);
    case LocationRefineAction.REFINE_FOR_SELLER_PROFILE:
    case LocationRefineAction.REFINE_FOR_PRO_TOOL_ADS_FILTERS:
      return null;
    default:
      return selectCategoryFilterValue(state);
  }
}

export interface RefinementOptions {
  /** Whether a list of children begins with a row for their parent as a whole. */
  includeParentLocation: boolean;
  minRefinementLevel: number;
  maxRefinementLevel: number;
}

export function* computeOptionsForAction(
  type: LocationRefineAction,
  location: Location,
): SagaGenerator<RefinementOptions> {
  const limits = (yield* select(getCategoryFromRefinementAction, type))?.locationDepthLimits;
  const minRefinementLevel = limits?.min ?? DEFAULT_MIN_LEVEL;
  return {
    minRefinementLevel,
    maxRefinementLevel: limits?.max ?? CATEGORY_LOCATION_MAX_DEPTH,
    includeParentLocation: !isForSelling(type) || location.level > minRefinementLevel,
  };
}

/** Whether a pressed location opens its children in place of being taken. */
export function shouldDeeplyNavigate(
  { level, hasChildren = false, isSeeAllOption }: LocationRow,
  type: LocationRefineAction,
  { minRefinementLevel, maxRefinementLevel }: RefinementOptions,
): boolean {
  if (maxRefinementLevel && level === maxRefinementLevel) {
    return false;
  }
  const isTooWideForAnAd = isForSelling(type) && level <= minRefinementLevel;
  return hasChildren && (isTooWideForAnAd || !isSeeAllOption);
}

export function* filterLocationsByCategory(
  locations: readonly LocationRow[],
  category: Category | null,
): SagaGenerator<readonly LocationRow[]> {
  const categoryIDs = yield* select(selectCategoryHierarchyIDs, category?.id);
  return category && categoryIDs.length === 0
    ? locations
    : locations.filter((location) => !LocationUtils.isDisabledLocationByCategory(categoryIDs, location));
}
