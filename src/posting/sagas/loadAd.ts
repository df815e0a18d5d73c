import { API, type FetchResourceAction, loadResource, ResourceFetchReason, selectAPI } from "src/api";
import { _, ErrorTracker, Resource, select } from "src/core";
import { type DraftAd, type FullAd, type Location, transformFullAdForDraftAd } from "src/domain";
import { fetchLocationByExternalID } from "src/locations";
import { alerts } from "src/platform/alerts";
import { all, call, put, race, type SagaGenerator, take } from "typed-redux-saga";
import { DraftAdActions } from "../actions";
import { selectDraftAdFromFullAd } from "../selectors";

interface LoadedAd {
  draft: DraftAd;
  ad: FullAd;
}

/** A new ad is begun, or the user logs out: an ad that is still on its way must not take the draft's place. */
export const DRAFT_ENDS = [DraftAdActions.CLEAR_DRAFT_AD, DraftAdActions.RESET];

/** An ad names its place only; the form also needs the place's roles. */
function* fetchFullLocationSilently(location: Location | undefined): SagaGenerator<Location | undefined> {
  const [found] = location ? yield* call(fetchLocationByExternalID, location.externalID) : [];
  return found ?? location;
}

function* fetchAdAsDraft(externalID: string): SagaGenerator<LoadedAd> {
  const api = yield* selectAPI(API.KORDA);
  const { document, mobile } = yield* all({
    document: call([api, api.ad], { externalID }),
    // Without the ad's own number the form offers the profile's.
    mobile: call(() =>
      api.adContactInfo({ externalID }).then(
        (numbers) => numbers.mobile || undefined,
        () => undefined,
      ),
    ),
  });
  const ad = transformFullAdForDraftAd(document);
  const draft = yield* select(selectDraftAdFromFullAd, ad);
  const location = yield* fetchFullLocationSilently(draft.location);
  return { ad, draft: { ...draft, location, contactInfo: { ...draft.contactInfo, mobile } } };
}

export function* fetchDraftAdSaga({
  params,
  reason,
}: FetchResourceAction<{ externalID: string }>): SagaGenerator<void> {
  if (!params?.externalID) {
    return;
  }
  yield* put({ type: DraftAdActions.START_FETCH, params, reason });
  try {
    const { loaded } = yield* race({
      loaded: call(fetchAdAsDraft, params.externalID),
      wasGivenUp: take(DRAFT_ENDS),
    });
    if (loaded) {
      yield* put({ type: DraftAdActions.SET, data: loaded.draft, ad: loaded.ad });
    }
  } catch (error) {
    yield* put({ type: DraftAdActions.SET_FETCH_ERROR, error });
    ErrorTracker.captureException(error);
  }
}

export const showLoadFailure = () =>
  alerts.alert(_("Network error"), _("There was a problem retrieving your ad"), [{ text: _("OK") }]);

/** Loads an ad into the draft. Says so when that fails, and answers null. */
export function* loadDraftAdSaga({ externalID }: { externalID: string }): SagaGenerator<LoadedAd | null> {
  yield* put(loadResource(Resource.DRAFT_AD, ResourceFetchReason.FULL_FOREGROUND_REFRESH, { externalID }));
  const { loaded } = yield* race({
    loaded: take<{ type: string; data: DraftAd; ad: FullAd }>(DraftAdActions.SET),
    failed: take(DraftAdActions.SET_FETCH_ERROR),
  });
  if (!loaded) {
    showLoadFailure();
    return null;
  }
  return { draft: loaded.data, ad: loaded.ad };
}
