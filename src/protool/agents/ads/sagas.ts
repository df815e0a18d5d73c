import {
  actionsOfResource,
  createKordaFetchResourceSaga,
  type FetchResourceAction,
  loadResource,
  ResourceFetchReason,
  type ResourceParams,
} from "src/api";
import { Resource, select, watchLatest } from "src/core";
import { transformAdsPage } from "src/domain";
import type { RouteHistory } from "src/navigation";
import { selectUserExternalID } from "src/session";
import { put, type SagaGenerator } from "typed-redux-saga";
import { waitForAgency } from "../../userAgencies";
import { dropRecordsOfOthers } from "../records";
import type { OfAgent } from "../types";
import { selectAgentAdsQuery, selectNextPageURL } from "./selectors";

const KEY = Resource.PROTOOL_AGENT_ADS;
const ProToolAgentAdsActions = actionsOfResource(KEY);

const baseFetchAds = createKordaFetchResourceSaga(KEY, ProToolAgentAdsActions, {
  transformer: transformAdsPage,
});

function* fetchAds({ reason, params }: FetchResourceAction<ResourceParams<typeof KEY>>): SagaGenerator<void> {
  const userExternalID = yield* select(selectUserExternalID);
  if (!params || !userExternalID || !(yield* waitForAgency())) {
    return;
  }
  const query = {
    userExternalID,
    agentExternalID: params.agentExternalID,
    freeTextSearch: params.freeTextSearch,
  };
  const nextPageURL = yield* select(selectNextPageURL);
  if (reason !== ResourceFetchReason.LOAD_NEXT_PAGE) {
    yield* baseFetchAds(loadResource(KEY, reason, query));
  } else if (nextPageURL) {
    yield* baseFetchAds(loadResource(KEY, reason, { ...query, nextPageURL }));
  }
}

/** Loads the first page again, when one is held. */
export function* refreshAgentAds(): SagaGenerator<void> {
  const query = yield* select(selectAgentAdsQuery);
  if (query && query.userExternalID === (yield* select(selectUserExternalID))) {
    yield* put(loadResource(KEY, ResourceFetchReason.BACKGROUND_REFRESH, query));
  }
}

export function* proToolAgentAdsSaga(): SagaGenerator<void> {
  yield* watchLatest(ProToolAgentAdsActions.FETCH, fetchAds);
}

export function* agentAdsLoader({ agent }: OfAgent): SagaGenerator<void> {
  yield* dropRecordsOfOthers(agent.externalID, KEY);
  yield* put(
    loadResource(KEY, ResourceFetchReason.FOREGROUND_REFRESH, { agentExternalID: agent.externalID }),
  );
}

/** Another agent's page, opened above this one, takes the list over. */
export function* holdsAdsOfAnotherAgent(_history: RouteHistory, { agent }: OfAgent): SagaGenerator<boolean> {
  return (yield* select(selectAgentAdsQuery))?.agentExternalID !== agent.externalID;
}
