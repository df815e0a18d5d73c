import { ResourceActionStatus, resetResource } from "src/api";
import { selectCategoryByExternalID } from "src/categories";
import { ErrorTracker, joinList, Resource, select } from "src/core";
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

type CatalogueParams = ParamsOf<typeof MainRoutes.SELECT_PACKAGES>;

/** While the place is looked up, offers of another catalogue must not stand under this one's name. */
function* clearOtherOffers({ categoryExternalID, locationExternalID }: CatalogueParams): SagaGenerator<void> {
  const { status, params } = yield* select((state) => state.packageOffers.fetch);
  const isHeld =
    status !== ResourceActionStatus.FAILED &&
    params?.categoryExternalID === categoryExternalID &&
    params?.locationExternalID === locationExternalID;
  if (!isHeld) {
    yield* put(resetResource(Resource.PACKAGE_OFFERS));
  }
}

/**
 * A place that could not be looked up leaves the offers unknown, and gives undefined. It is no failure of the loader, which
 * would run anew after every step of paying and empty the cart.
 */
function* findLocation(params: CatalogueParams): SagaGenerator<Location | null | undefined> {
  const externalID = params.locationExternalID;
  if (!externalID) {
    return yield* select(selectDefaultLocation);
  }
  yield* call(clearOtherOffers, params);
  try {
    return yield* call(lookUpLocation, externalID);
  } catch (error) {
    ErrorTracker.captureException(error);
    if (isOnCatalogue()) {
      yield* put({ type: PackageOffersActions.SET_FETCH_ERROR, error });
    }
    return undefined;
  }
}

export function* selectPackagesRouteLoader(params: CatalogueParams): SagaGenerator<void> {
  yield* put(resetCart());
  const category = yield* select(selectCategoryByExternalID, params.categoryExternalID);
  const location = yield* call(findLocation, params);
  // Offers that arrive on another screen would take the place of that screen's own.
  if (!isOnCatalogue() || location === undefined) {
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
    types: getPackageTypes(params.ad),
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
