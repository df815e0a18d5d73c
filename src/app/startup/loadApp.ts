import { fetchLocalHiddenAdsForUserSaga } from "src/ad/hidden/sagas";
import { selectResourceState } from "src/api";
import { AppStates, ErrorTracker, Resource, SagaContextKeys, select, syncTime } from "src/core";
import { cricketWidgetSaga, fetchFeedEarly } from "src/explore";
import { setFiltersFromParams } from "src/filters/state";
import { locationServiceConfigureSaga, selectDefaultLocation, selectLastRecentLocation } from "src/locations";
import { restoreSaga } from "src/login";
import { setupMoEngageSaga } from "src/notifications";
import { takeOrRun } from "src/platform/ahead";
import { loadFonts } from "src/theme";
import { TrackingSessionPresenceChannel, UniqueLeadManager } from "src/tracking";
import {
  all,
  call,
  delay,
  type FixedTask,
  fork,
  getContext,
  join,
  put,
  race,
  type SagaGenerator,
  spawn,
} from "typed-redux-saga";
import { prefetchFirstScreen } from "./prefetch";
import { fetchRemoteConfigWithDomainValidation, healthCheckSaga } from "./remoteConfiguration";
import { initializeResourcesSaga } from "./resources";
import { initializeSearchSaga } from "./search";

/** Milliseconds. The device's own faces serve as well. */
const PATIENCE_WITH_FONTS = 1000;

function* prepareFonts(): SagaGenerator<void> {
  try {
    yield* race([call(takeOrRun, "fonts", loadFonts), delay(PATIENCE_WITH_FONTS)]);
  } catch (error) {
    ErrorTracker.captureException(error);
  }
}

/** Opening the app searches where the person last did, or in the whole country where the edition asks for no place. */
function* setSearchLocation(): SagaGenerator<void> {
  const settings = yield* getContext<{ disableChooseLocationScreen?: boolean }>(SagaContextKeys.SETTINGS);
  const location = settings.disableChooseLocationScreen
    ? yield* select(selectDefaultLocation)
    : yield* select(selectLastRecentLocation);
  if (location) {
    yield* call(setFiltersFromParams, { params: { location } });
  }
}

function* prepareSearch(isHomeExpected: FixedTask<boolean>): SagaGenerator<void> {
  yield* call(initializeResourcesSaga);
  yield* call(setSearchLocation);
  if (yield* join(isHomeExpected)) {
    yield* call(fetchFeedEarly);
  }
}

/** Brings in everything that the first screen needs. Throws when something that must be there is missing. */
export function* loadApp(): SagaGenerator<void> {
  yield* put(TrackingSessionPresenceChannel, AppStates.ACTIVE);
  yield* spawn(locationServiceConfigureSaga);
  yield* spawn(setupMoEngageSaga);
  // The secure store takes its time, which only the home page has to wait for.
  const isHomeExpected = yield* fork(prefetchFirstScreen);
  const { isConfigured } = yield* all({
    time: call(takeOrRun, "time", syncTime),
    leads: call([UniqueLeadManager, UniqueLeadManager.deserialize]),
    isConfigured: call(fetchRemoteConfigWithDomainValidation),
  });
  if (!isConfigured) {
    throw (yield* select(selectResourceState(Resource.REMOTE_CONFIG)))?.fetch.error;
  }
  yield* call(healthCheckSaga);
  yield* call(initializeSearchSaga);
  yield* spawn(cricketWidgetSaga);
  // A slow line is still busy with the faces when the first questions can leave.
  yield* all([call(restoreSaga), call(prepareSearch, isHomeExpected), call(prepareFonts)]);
  yield* call(fetchLocalHiddenAdsForUserSaga);
}
