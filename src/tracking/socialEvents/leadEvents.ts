/*
 * Logs ad views, leads and searches under the social network's event names. Views and leads share
 * logAdEvent, which reads category, ID and price from the ad, whereas a search takes its category
 * and place from the current filters and its IDs and price from the given ads.
 */
import { selectCategoryHierarchy } from "src/categories/selectors";
import { EMPTY_ARRAY, FilterValues, select } from "src/core";
import { AdExtraFieldsKeys, AdUtils, type Category, CategoryUtils, type Location } from "src/domain";
import { socialEvents } from "src/platform/socialEvents";
import { getFilterCollection } from "src/search/engine";
import type { SagaGenerator } from "typed-redux-saga";
import type { TrackedAd } from "../types";
import { createCommonParameters, getFacebookProcessor } from "./processor";

/** Ads that one search event names. */
const MOST_ADS = 10;

/**
 * Unlike a test for truth, ?? keeps a price of 0, so the salary is used only when the price is
 * null or undefined.
 */
export const getPriceFromAd = ({ extraFields }: TrackedAd): unknown =>
  extraFields?.[AdExtraFieldsKeys.PRICE] ?? extraFields?.[AdExtraFieldsKeys.SALARY_TO] ?? 0;

interface AdAction {
  ad: TrackedAd;
}

function* logAdEvent(name: string, ad: TrackedAd): SagaGenerator<void> {
  const processor = yield* getFacebookProcessor();
  const category = AdUtils.getTopLevelCategory(ad);
  socialEvents.logEvent(
    name,
    createCommonParameters(processor, { category, ids: ad.externalID, price: getPriceFromAd(ad) }),
  );
}

export function* facebookTrackLeadSaga({ ad }: AdAction): SagaGenerator<void> {
  const isVehicle = CategoryUtils.isOfVehiclesType(AdUtils.getTopLevelCategory(ad));
  yield* logAdEvent(isVehicle ? "fb_mobile_add_to_wishlist" : "fb_mobile_purchase", ad);
}

export function* facebookTrackAdViewSaga({ ad }: AdAction): SagaGenerator<void> {
  yield* logAdEvent("fb_mobile_content_view", ad);
}

function computeAveragePrice(ads: readonly TrackedAd[]): number {
  // A price that is no number adds 0, but its ad still counts in the divisor: 100, "x" and 200
  // average to 100.
  const sum = ads.reduce((total, ad) => total + (Number(getPriceFromAd(ad)) || 0), 0);
  // An empty list would otherwise give NaN.
  return ads.length > 0 ? sum / ads.length : 0;
}

export function* facebookTrackSearchSaga({
  ads,
}: {
  ads?: readonly TrackedAd[] | null;
}): SagaGenerator<void> {
  // A negative start takes the end of the list: of 12 ads the first two are left out. The IDs and
  // the average price cover the same ads.
  const named = (ads ?? EMPTY_ARRAY).slice(-MOST_ADS);
  const filters = yield* select(getFilterCollection);
  const category = filters.getFilterValue<Category | null>(FilterValues.category);
  const location = filters.getFilterValue<Location | null>(FilterValues.location);
  const hierarchy = yield* select(selectCategoryHierarchy, category?.id);
  const processor = yield* getFacebookProcessor();
  // The IDs go out as JSON text, not as an array. A missing category or place leaves no stray plus
  // sign: both give "CARS+City", the place alone "City".
  socialEvents.logEvent("fb_mobile_search", {
    ...createCommonParameters(processor, {
      category: hierarchy?.[0],
      ids: JSON.stringify(named.map(({ externalID }) => externalID)),
      price: computeAveragePrice(named),
    }),
    fb_search_string: [category?.name, location?.name].filter(Boolean).join("+"),
  });
}
