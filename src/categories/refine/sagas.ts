import { resetResource, selectVerticalCategoriesSlugs } from "src/api";
import {
  _,
  activeCountComparatorWithDisplayPriorityFallback,
  CategoryRefineAction,
  contained,
  DraftFiltersType,
  displayPriorityComparator,
  Resource,
  select,
  watchLeading,
} from "src/core";
import { type Category, CategoryUtils } from "src/domain";
import { setFiltersFromParamsAction } from "src/filters/actions";
import { setDraftFiltersFromParams } from "src/filters/drafts/actions";
import { MainRoutes, navigate, navigationDispatch, removeCategoryScreens } from "src/navigation";
import { beginAd } from "src/posting/actions";
import { refineSearch, startSearchFlowBasedOnCategory } from "src/search";
import {
  EventName,
  type EventParameters,
  selectAvailableFilters,
  selectPopularCategoriesIds,
  type TrackedEvent,
  trackEventAction,
  trackEventSaga,
} from "src/tracking";
import { put, type SagaGenerator, spawn } from "typed-redux-saga";
import { selectCategoriesWithFacets, selectSortedCategories } from "../selectors";
import { categoriesIdentity } from "./identity";
import type { CategoryRow, RefineCategoryAction } from "./types";

const { REFINE_AND_GO_TO_SEARCH, REFINE_CATEGORY_FACETS_AND_GO_BACK } = CategoryRefineAction;

const track = (event: TrackedEvent) => spawn(contained(trackEventSaga), trackEventAction(event));

/** Most ads first; where one has no count the edition's order holds for all, as a mixture has no consistent order. */
function sortChildren({ children }: Category): Category[] {
  const areCounted = children.every(({ statistics }) => typeof statistics?.activeCount === "number");
  return [...children].sort(
    areCounted ? activeCountComparatorWithDisplayPriorityFallback : displayPriorityComparator,
  );
}

function* openLevel({ type, category, hideTopLevel, trackingParameters }: RefineCategoryAction) {
  const all = category ? sortChildren(category) : yield* select(selectSortedCategories);
  const found = yield* select(selectCategoriesWithFacets);
  const hasHits = ({ externalID }: Category) => found.some((one) => one.externalID === externalID);
  const params = {
    title: category?.displayName ?? _("All categories"),
    categories: type === REFINE_CATEGORY_FACETS_AND_GO_BACK ? all.filter(hasHits) : all,
    parentCategory: category ?? undefined,
    refineAction: type,
    hideTopLevel,
    trackingParameters,
  };
  navigate(MainRoutes.CATEGORIES, params, categoriesIdentity({ params }));
}

export function* refineCategoryForPackages(
  category: Category,
  trackingParameters?: EventParameters,
): SagaGenerator<void> {
  yield* put(resetResource(Resource.PACKAGE_OFFERS));
  yield* track({
    event: EventName.PACKAGES_SHOW,
    parameters: { ...trackingParameters, categoryID: category.id },
  });
  navigate(MainRoutes.SELECT_PACKAGES, { categoryExternalID: category.externalID });
}

function* returnWith(action: { type: string }): SagaGenerator<void> {
  yield* put(action);
  navigationDispatch(removeCategoryScreens);
}

function* takeCategory(
  { type, trackingParameters }: RefineCategoryAction,
  { isSeeAllOption, count: _count, ...category }: CategoryRow,
): SagaGenerator<void> {
  yield* track({
    event: EventName.CATEGORIES_CLICK,
    parameters: { ...trackingParameters, categoryID: category.id },
    selectors: { popular_categories: selectPopularCategoriesIds, filters_available: selectAvailableFilters },
  });
  switch (type) {
    case REFINE_AND_GO_TO_SEARCH:
      return yield* startSearchFlowBasedOnCategory(category, { isSeeAllOption });
    case CategoryRefineAction.REFINE_AND_GO_TO_SELL:
      yield* put(beginAd(category));
      return;
    case CategoryRefineAction.REFINE_FOR_PACKAGES:
      return yield* refineCategoryForPackages(category, trackingParameters);
    case CategoryRefineAction.REFINE_AND_GO_BACK:
      return yield* returnWith(setFiltersFromParamsAction({ category, extraFields: null }));
    case CategoryRefineAction.REFINE_MY_ADS_CATEGORY_AND_GO_BACK:
      return yield* returnWith(setDraftFiltersFromParams(DraftFiltersType.MY_ADS, { category }));
    case CategoryRefineAction.REFINE_PRO_TOOL_ADS_CATEGORY:
      return yield* returnWith(setDraftFiltersFromParams(DraftFiltersType.PRO_TOOL_ADS, { category }));
    case REFINE_CATEGORY_FACETS_AND_GO_BACK:
      return yield* returnWith(refineSearch({ category, page: 1, extraFields: null, sortOption: null }));
  }
}

/** Walks the tree one screen per level; a leaf or a "see all" row ends the walk with what the action's type asks for. */
export function* refineCategory(action: RefineCategoryAction): SagaGenerator<void> {
  const { type, category } = action;
  const verticals: readonly string[] = yield* select(selectVerticalCategoriesSlugs);
  if (category && type === REFINE_AND_GO_TO_SEARCH && verticals.includes(category.slug)) {
    navigate(MainRoutes.PROPERTY_VERTICAL_HOME, { categorySlug: category.slug });
  } else if (!category || (!category.isSeeAllOption && CategoryUtils.hasChildren(category))) {
    yield* openLevel(action);
  } else {
    yield* takeCategory(action, category);
  }
}

export function* refineCategorySagas(): SagaGenerator<void> {
  yield* watchLeading(Object.values(CategoryRefineAction), refineCategory);
}
