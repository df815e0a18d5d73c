import { selectResourceState } from "src/api";
import { AppStates, i18n, Resource, SagaContextKeys, syncTime } from "src/core";
import { locationServiceConfigureSaga, selectDefaultLocation, selectLastRecentLocation } from "src/locations";
import { restoreSaga } from "src/login";
import { setupMoEngageSaga } from "src/notifications";
import { TrackingSessionPresenceChannel, UniqueLeadManager } from "src/tracking";
import { all, call, getContext, put, type SagaGenerator, select, spawn } from "typed-redux-saga";
import { pendingStep } from "../pending";
import { fetchRemoteConfigWithDomainValidation, healthCheckSaga } from "./remoteConfiguration";
import { initializeResourcesSaga } from "./resources";
import { initializeSearchSaga } from "./search";

const cricketWidgetSaga = pendingStep("explore", "cricketWidgetSaga");
const fetchLocalHiddenAdsForUserSaga = pendingStep("ad", "fetchLocalHiddenAdsForUserSaga");
const setFiltersFromParams = pendingStep("filters", "setFiltersFromParams");

/** Opening the app searches where the person last did, or in the whole country where the edition asks for no place. */
function* setSearchLocation(): SagaGenerator<void> {
  const settings = yield* getContext<{ disableChooseLocationScreen?: boolean }>(SagaContextKeys.SETTINGS);
  const location = settings.disableChooseLocationScreen
    ? yield* select(selectDefaultLocation)
    : yield* select(selectLastRecentLocation);
  if (location) {
    yield* call(setFiltersFromParams, { location });
  }
}

/** Brings in everything that the first screen needs. Throws when something that must be there is missing. */
export function* loadApp(): SagaGenerator<void> {
  yield* put(TrackingSessionPresenceChannel, AppStates.ACTIVE);
  yield* spawn(locationServiceConfigureSaga);
  yield* spawn(setupMoEngageSaga);
  const { isConfigured } = yield* all({
    texts: call(() => i18n.load()),
    time: call(syncTime),
    leads: call([UniqueLeadManager, UniqueLeadManager.deserialize]),
    isConfigured: call(fetchRemoteConfigWithDomainValidation),
  });
  if (!isConfigured) {
    const remoteConfig = yield* select(selectResourceState(Resource.REMOTE_CONFIG));
    throw remoteConfig?.fetch.error;
  }
  yield* call(healthCheckSaga);
  yield* call(initializeSearchSaga);
  yield* call(cricketWidgetSaga);
  yield* all([call(restoreSaga), call(initializeResourcesSaga)]);
  yield* all([call(fetchLocalHiddenAdsForUserSaga), call(setSearchLocation)]);
}
