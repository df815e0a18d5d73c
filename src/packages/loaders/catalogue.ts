import { resetResource, selectIsResourceInErrorState } from "src/api";
import { selectCategoryByExternalID } from "src/categories";
import { joinList, Resource, select } from "src/core";
import { type Ad, type Location, PackageType, PackageUtils, ProductPackageRole } from "src/domain";
import { lookUpLocation, selectDefaultLocation } from "src/locations";
import {
  getCurrentRoute,
  goBack,
  MainRoutes,
  ModalRoutes,
  type ParamsOf,
  type RouteHistory,
} from "src/navigation";
import { EventName, PageType, trackEventAction } from "src/tracking";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import { PackageOffersActions, resetCart } from "../actions";
import { takesUpgrades } from "../application";
import { navigateToBuyPackagesSaga, selectPackagesProductIds } from "../offers";
import { loadOffers } from "./loadOffers";

function getPackageTypes(ad: Ad | undefined): readonly PackageType[] {
  if (!ad) {
    return Object.values(PackageType);
  }
  return takesUpgrades(ad) ? PackageUtils.UPGRADE_PACKAGE_TYPES : [PackageType.AD_LIMIT_BUMP];
}

const isOnCatalogue = () => getCurrentRoute() === MainRoutes.SELECT_PACKAGES;

const selectHasFailed = selectIsResourceInErrorState(Resource.PACKAGE_OFFERS);

/** A place that could not be looked up leaves the offers unknown. */
function* findLocation(externalID: string | undefined): SagaGenerator<Location | null> {
  if (!externalID) {
    return yield* select(selectDefaultLocation);
  }
  try {
    return yield* call(lookUpLocation, externalID);
  } catch (error) {
    if (isOnCatalogue()) {
      yield* put({ type: PackageOffersActions.SET_FETCH_ERROR, error });
    }
    throw error;
  }
}

export function* selectPackagesRouteLoader({
  ad,
  categoryExternalID,
  locationExternalID,
}: ParamsOf<typeof MainRoutes.SELECT_PACKAGES>): SagaGenerator<void> {
  yield* put(resetCart());
  if (yield* select(selectHasFailed)) {
    yield* put(resetResource(Resource.PACKAGE_OFFERS));
  }
  const category = yield* select(selectCategoryByExternalID, categoryExternalID);
  const location = yield* call(findLocation, locationExternalID);
  // Offers that arrive on another screen would take the place of that screen's own.
  if (!isOnCatalogue()) {
    return;
  }
  if (!category || !location) {
    yield* call(loadOffers, null);
    return;
  }
  yield* call(loadOffers, {
    categoryExternalID: category.externalID,
    locationExternalID: location.externalID,
    roles: [ProductPackageRole.MULTIPLE],
    types: getPackageTypes(ad),
  });
  const product_id = joinList(yield* select(selectPackagesProductIds));
  const parameters = { page_type: PageType.PACKAGE_PAGE, categoryID: category.id, product_id };
  yield* put(trackEventAction({ event: EventName.PAGE_VIEW, parameters }));
}

const STEPS_OF_PAYING: readonly unknown[] = [MainRoutes.PAYMENT_SELECTION, ModalRoutes.RESOURCE_LOADING];

/** The cart survives a payment that was left and an order that was refused. */
export const shouldRunSelectPackagesLoaderOnBack = (history: RouteHistory): boolean =>
  !STEPS_OF_PAYING.includes(history.at(-1)?.name);

export function* buyPackagesDeepLinkingRouteLoader(): SagaGenerator<void> {
  goBack();
  yield* call(navigateToBuyPackagesSaga, {});
}
