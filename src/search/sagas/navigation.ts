import { _, select } from "src/core";
import type { Category, SearchParams } from "src/domain";
import { setFiltersFromParamsAction } from "src/filters/actions";
import { HierarchicalFieldActionTypes } from "src/filters/constants";
import { selectFacetedFlowFields, selectLocationFilterValue } from "src/filters/selectors";
import {
  createFiltersSaga,
  dropHeldSearch,
  HierarchicalFieldActionChannel,
  saveExistingSearchFilters,
} from "src/filters/state";
import { goToSearchAction, hasRouteInStack, MainRoutes, navigate, navigationDispatch } from "src/navigation";
import { setFilters } from "src/search/engine";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import { refineSearch, searchAnew } from "../actions";
import { DraftFiltersAction } from "../constants";
import { DeferFiltersChannel } from "../draftFilters/channel";
import { forgetFoundCategory } from "./foundCategory";
import { navigateToRemarketingPageSaga } from "./remarketing";

function findRemarketedAd(): string | undefined {
  const params = hasRouteInStack(MainRoutes.REMARKETING_SCREEN)?.params;
  return params && "adExternalID" in params ? String(params.adExternalID) : undefined;
}

/** Whoever came by a remarketing link stays on that page. */
export function* navigateToSearchSaga({
  parameters,
  isAnew = false,
}: {
  parameters: SearchParams;
  isAnew?: boolean;
}): SagaGenerator<void> {
  dropHeldSearch();
  if (isAnew) {
    forgetFoundCategory();
    const location = yield* select(selectLocationFilterValue);
    yield* put(setFilters(yield* createFiltersSaga({ location })));
  }
  const adExternalID = findRemarketedAd();
  if (adExternalID) {
    const request = { adExternalID, overrideSearchParams: false, searchParams: parameters };
    return yield* navigateToRemarketingPageSaga(request);
  }
  yield* put(refineSearch({ ...parameters, page: 1 }));
  yield* call(navigationDispatch, goToSearchAction);
}

const VERTICALS = new Map([
  ["properties-verticals", MainRoutes.KIVO_PROPERTIES_VERTICAL],
  ["motors-verticals", MainRoutes.KIVO_MOTORS_VERTICAL],
]);

/** Opens the results of a picked category, or first the list of its makes. */
export function* startSearchFlowBasedOnCategory(
  category: Category,
  { isSeeAllOption = false } = {},
): SagaGenerator<void> {
  const vertical = VERTICALS.get(category.slug);
  if (vertical) {
    return navigate(vertical, {});
  }
  const { makeField, modelField } = yield* select(selectFacetedFlowFields, { categoryID: category.id });
  if (!makeField || isSeeAllOption) {
    yield* put(searchAnew({ category, sortOption: null }));
    return;
  }
  // The list counts the makes by the stored filters, so the search that they belonged to is held meanwhile.
  yield* saveExistingSearchFilters();
  yield* put(
    setFiltersFromParamsAction({ category, freeTextQuery: null, extraFields: null, locationRadius: null }),
  );
  navigate(MainRoutes.FACETED_CHOICES_SCREEN, {
    title: _("Select a {0}", { 0: makeField.name }),
    field: makeField,
    showFacetsCount: true,
    onPress: (choice) =>
      HierarchicalFieldActionChannel.put({
        type: HierarchicalFieldActionTypes.SET_PARENT,
        choice,
        category,
        field: makeField,
        childField: modelField,
      }),
    onDismiss: () => DeferFiltersChannel.put(DraftFiltersAction.RESET_FILTERS),
  });
}
