import { loadResource, ResourceFetchReason } from "src/api";
import { selectCategoryBySlug, selectPropertyGrouppedSubCategories } from "src/categories/selectors";
import { DraftSearchFiltersType, Resource, select, watchLatest } from "src/core";
import { CategorySlug, FeaturedBusinessProduct } from "src/domain";
import {
  createDraftFiltersSelector,
  createDraftSearchFiltersActions,
  setDraftSearchFilters,
  watchDraftSearchFilters,
} from "src/filters/searchDrafts";
import { createFiltersSaga } from "src/filters/state";
import { selectDefaultLocation } from "src/locations/selectors";
import type { MainRoutes, ParamsOf } from "src/navigation";
import { navigateToSearch } from "src/search/actions";
import { FilterCollection, selectCurrentSearchParams, setFilters } from "src/search/engine";
import { EventName, trackEventAction, trackEventSaga } from "src/tracking";
import { call, put, type SagaGenerator } from "typed-redux-saga";

type Params = ParamsOf<typeof MainRoutes.PROPERTY_VERTICAL_HOME>;

const { PROPERTY_VERTICAL } = DraftSearchFiltersType;
const FALLBACK_KIND = "apartments-duplex-for-sale";

const PropertyVerticalDraftFiltersActions = createDraftSearchFiltersActions(PROPERTY_VERTICAL);
const selectDraftFiltersData = createDraftFiltersSelector(PROPERTY_VERTICAL);

/** Each new visit starts the form with the first kind of property for sale, at the searched place. */
export function* propertiesVerticalInitialRouteLoader({ categorySlug }: Params): SagaGenerator<void> {
  const vertical = yield* select(selectCategoryBySlug, categorySlug);
  if (!vertical) {
    return;
  }
  const location =
    (yield* select(selectCurrentSearchParams)).location ?? (yield* select(selectDefaultLocation));
  const [firstKind] = (yield* select(selectPropertyGrouppedSubCategories))[CategorySlug.PROPERTY_FOR_SALE];
  const category = firstKind ?? (yield* select(selectCategoryBySlug, FALLBACK_KIND));
  const filters = yield* createFiltersSaga({ category, location, locationRadius: null });
  yield* put(setDraftSearchFilters(PROPERTY_VERTICAL, filters));
  const parameters = { page_name: "vertical_landing_page", category: vertical.slug };
  yield* call(trackEventSaga, trackEventAction({ event: EventName.PAGE_VIEW, parameters }));
}

export function* propertiesVerticalRouteLoader({ categorySlug }: Params): SagaGenerator<void> {
  const vertical = yield* select(selectCategoryBySlug, categorySlug);
  if (vertical) {
    yield* put(
      loadResource(Resource.FEATURED_BUSINESS, ResourceFetchReason.FOREGROUND_REFRESH, {
        product: FeaturedBusinessProduct.FEATURED,
        categoryExternalID: vertical.externalID,
      }),
    );
  }
}

function* applyFilters(): SagaGenerator<void> {
  const { filters } = yield* select(selectDraftFiltersData);
  if (filters) {
    yield* put(setFilters(new FilterCollection(filters)));
  }
  yield* put(navigateToSearch({ page: 1, locationRadius: null, sortOption: null }));
}

export function* propertyVerticalDrafFiltersSaga(): SagaGenerator<void> {
  yield* watchDraftSearchFilters(PROPERTY_VERTICAL);
  yield* watchLatest(PropertyVerticalDraftFiltersActions.APPLY_FILTERS, applyFilters);
}
