/*
 * Passes analytics events on to the social network. trackFacebookEvents drops absent values first,
 * then hands favourites and ad successes to logAdEvent, which picks a name by category and adds
 * the common ad parameters. Other events go out directly under their own name.
 */
import { selectTopLevelCategory } from "src/categories/selectors";
import { contained, select } from "src/core";
import { type Category, CategoryUtils } from "src/domain";
import { socialEvents } from "src/platform/socialEvents";
import { type SagaGenerator, spawn } from "typed-redux-saga";
import { EventName } from "../constants";
import { isGiven } from "../records/values";
import type { EventParameters } from "../types";
import { createCommonParameters, getFacebookProcessor } from "./processor";

/**
 * Keys that are not copied as they are. The price and salaries travel under the configured price
 * field and ad_id as fb_content_ids, while skipUserLocationTracking is dropped without a
 * counterpart.
 */
const REPLACED: readonly string[] = [
  "price",
  "salary_min",
  "salary_max",
  "ad_id",
  "skipUserLocationTracking",
];

const omitAbsent = (parameters: EventParameters): EventParameters =>
  Object.fromEntries(Object.entries(parameters).filter(([, value]) => isGiven(value)));

/**
 * Zero is skipped like an absent value: price 0 with salary_max 1500 gives 1500. With nothing
 * usable the result is 0.
 */
export const getPriceFromTrackingParams = ({ price, salary_max, salary_min }: EventParameters) =>
  price || salary_max || salary_min || 0;

type NameEvent = (category: Category | null | undefined) => string;

/** An event about one ad under the name and with the parameters that the social network knows. */
function* logAdEvent(parameters: EventParameters, name: NameEvent): SagaGenerator<void> {
  const processor = yield* getFacebookProcessor();
  const { categoryID } = parameters;
  // The ID may arrive as text, hence the conversion; without one the selector is asked for null.
  const category = yield* select(selectTopLevelCategory, categoryID ? Number(categoryID) : null);
  const others = Object.entries(parameters).filter(([key]) => !REPLACED.includes(key));
  // The remaining parameters are spread last and win over a common one with the same key.
  socialEvents.logEvent(name(category), {
    ...createCommonParameters(processor, {
      category,
      ids: parameters.ad_id,
      price: getPriceFromTrackingParams(parameters),
    }),
    ...Object.fromEntries(others),
  });
}

export function* facebookTrackFavoriteSaga(parameters: EventParameters): SagaGenerator<void> {
  const { getCustomEventNames } = yield* getFacebookProcessor();
  const event = EventName.AD_FAVORITE_TOGGLE;
  // Without a custom name for this category the event keeps its own.
  yield* logAdEvent(parameters, (category) => getCustomEventNames({ category })[event] ?? event);
}

export function* trackAdSuccessEventSaga(parameters: EventParameters): SagaGenerator<void> {
  yield* logAdEvent(parameters, (category) =>
    CategoryUtils.isOfVehiclesType(category) ? "ad_success_motors" : "ad_success_others",
  );
}

/** Every analytics event goes to the social network, too. */
export function* trackFacebookEvents(eventName: string, composed: EventParameters): SagaGenerator<void> {
  const parameters = omitAbsent(composed);
  switch (eventName) {
    case EventName.AD_FAVORITE_TOGGLE:
      // A spawned task is detached: the caller does not wait for it, and cancelling the caller
      // does not stop it.
      yield* spawn(contained(facebookTrackFavoriteSaga), parameters);
      break;
    case EventName.AD_SUCCESS:
      yield* spawn(contained(trackAdSuccessEventSaga), parameters);
      break;
    default:
      socialEvents.logEvent(eventName, parameters);
  }
}
