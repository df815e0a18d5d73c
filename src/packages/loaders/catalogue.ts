import { selectCategoryByExternalID } from "src/categories";
import { joinList, select } from "src/core";
import { type Ad, PackageType, PackageUtils, ProductPackageRole } from "src/domain";
import { fetchLocationByExternalID, selectDefaultLocation } from "src/locations";
import { goBack, MainRoutes, ModalRoutes, type ParamsOf, type RouteHistory } from "src/navigation";
import { EventName, PageType, trackEventAction } from "src/tracking";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import { resetCart } from "../actions";
import { takesUpgrades } from "../application";
import { navigateToBuyPackagesSaga, selectPackagesProductIds } from "../offers";
import { loadOffers } from "./loadOffers";

function getPackageTypes(ad: Ad | undefined): readonly PackageType[] {
  if (!ad) {
    return Object.values(PackageType);
  }
  return takesUpgrades(ad) ? PackageUtils.UPGRADE_PACKAGE_TYPES : [PackageType.AD_LIMIT_BUMP];
}

export function* selectPackagesRouteLoader({
  ad,
  categoryExternalID,
  locationExternalID,
}: ParamsOf<typeof MainRoutes.SELECT_PACKAGES>): SagaGenerator<void> {
  yield* put(resetCart());
  const category = yield* select(selectCategoryByExternalID, categoryExternalID);
  const location = locationExternalID
    ? (yield* call(fetchLocationByExternalID, locationExternalID))[0]
    : yield* select(selectDefaultLocation);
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
