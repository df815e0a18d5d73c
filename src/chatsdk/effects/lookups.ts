import { now } from "src/core";
import { NexilFSA } from "../actions";
import { NexilClientConfig } from "../config";
import { NexilError } from "../errors";
import { getMissingCacheKeys, hasLookupFailed } from "../rules";
import type { ByXID, CacheEntry, Calls } from "../types";
import { createThunk } from "./createThunk";

const failureOf = (error: unknown) => ({ error: NexilError.from(error).toState(), settledAt: now() });

interface AdsRequest {
  adXIDs: readonly string[];
  /** How old a known record may be, in milliseconds. */
  maxAge?: number;
}

export const loadAdsByXID = createThunk(async ({ dispatch, getState }, { adXIDs, maxAge }: AdsRequest) => {
  const { loadAdsByXID: load, adsCacheDuration } = NexilClientConfig.get();
  const request = { adXIDs: getMissingCacheKeys(adXIDs, getState().ads.byXID, maxAge ?? adsCacheDuration) };
  if (!load || request.adXIDs.length === 0) {
    return;
  }
  dispatch(NexilFSA.rpcLoadAdsByXIDRequest({ request }));
  try {
    const response = await load(request.adXIDs);
    dispatch(NexilFSA.rpcLoadAdsByXIDSuccess({ request, response, settledAt: now() }));
  } catch (error) {
    dispatch(NexilFSA.rpcLoadAdsByXIDFailure({ request, ...failureOf(error) }));
  }
});

export const loadContactsByXID = createThunk(
  async ({ dispatch, getState }, { userXIDs }: { userXIDs: readonly string[] }) => {
    const { loadContactsByXID: load, contactsCacheDuration } = NexilClientConfig.get();
    const request = {
      userXIDs: getMissingCacheKeys(userXIDs, getState().contacts.byXID, contactsCacheDuration),
    };
    if (!load || request.userXIDs.length === 0) {
      return;
    }
    dispatch(NexilFSA.rpcLoadContactsByXIDRequest({ request }));
    try {
      const response = await load(request.userXIDs);
      dispatch(NexilFSA.rpcLoadContactsByXIDSuccess({ request, response, settledAt: now() }));
    } catch (error) {
      dispatch(NexilFSA.rpcLoadContactsByXIDFailure({ request, ...failureOf(error) }));
    }
  },
);

const getFailedKeys = (entries: ByXID<CacheEntry<unknown>>) =>
  Object.values(entries).flatMap((entry) => (entry && hasLookupFailed(entry) ? entry.key : []));

export const retryFailedLookups = createThunk(async ({ run, getState }) => {
  const { ads, contacts } = getState();
  await Promise.all([
    run(loadAdsByXID({ adXIDs: getFailedKeys(ads.byXID) })),
    run(loadContactsByXID({ userXIDs: getFailedKeys(contacts.byXID) })),
  ]);
});

export const loadBuyersForAd = createThunk(
  async ({ rpc, getState }, request: Calls["load_buyers_for_ad"]["request"]) => {
    const { adBuyers } = getState().contacts;
    if (!(adBuyers?.adXID === request.adXID && adBuyers.isLoading)) {
      await rpc.run("loadBuyersForAd", { request });
    }
  },
);
