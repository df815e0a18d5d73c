import { MOENGAGE, watchLatest } from "src/core";
import { LocationServiceActions, type setLocationAction } from "src/locations/actions";
import { engagement } from "src/platform/engagement";
import { cloudMessaging } from "src/platform/push";
import { call, type SagaGenerator } from "typed-redux-saga";
import { PushNotificationProviderFactory } from "../push";

export function* trackLocationChange({
  closestLocationNode,
}: ReturnType<typeof setLocationAction>): SagaGenerator<void> {
  const coordinates = closestLocationNode?.coordinates;
  if (coordinates) {
    yield* call(engagement.setUserLocation, { lat: coordinates.lat, lng: coordinates.lng });
  }
}

/** Starts the customer-engagement service. */
export function* setupMoEngageSaga(): SagaGenerator<void> {
  yield* watchLatest(LocationServiceActions.SET_LOCATION, trackLocationChange);
  const provider = yield* call(PushNotificationProviderFactory.getInstance);
  if (PushNotificationProviderFactory.hasGMS) {
    cloudMessaging.onMessage(({ data = {} }) => engagement.handlePushPayload(data));
  }
  engagement.initialize(MOENGAGE.id);
  engagement.showCampaigns();
  provider.registerPushTokenToMoEngage();
}
