import type { UnknownAction } from "redux";
import { Resource } from "src/core";
import type { Ad } from "src/domain";
import { SearchActions } from "src/search/engine/constants";
import { isRecord } from "../http/shapes";
import { actionsOfResource } from "../resource/actions";
import { type changeLatestAd, LatestAdsActions } from "./actions";
import { bringUpToDate, isNewer, timeOf } from "./merge";

export type LatestAds = ReadonlyMap<string, Ad>;

/** Beyond these the ad that no answer has held for longest is forgotten. */
const MOST_ADS = 600;

const ADS_RESOURCES = [
  Resource.AD,
  Resource.MY_ADS,
  Resource.FAVORITES,
  Resource.RELATED_ADS,
  Resource.AGENCY_ADS,
  Resource.PROTOOL_AGENT_ADS,
];

const answers: ReadonlySet<string> = new Set([
  ...ADS_RESOURCES.flatMap((key) => {
    const { SET, APPEND } = actionsOfResource(key);
    return [SET, APPEND];
  }),
  SearchActions.STORE_RESULTS,
  SearchActions.APPEND_RESULTS,
  LatestAdsActions.LEARN,
]);

const isAd = (value: unknown): value is Ad =>
  isRecord(value) && typeof value.externalID === "string" && typeof value.title === "string";

/** The ads of an answer: one, a list, or a page with its results or hits. */
function findAds(answer: unknown): readonly Ad[] {
  if (Array.isArray(answer)) {
    return answer.filter(isAd);
  }
  if (isAd(answer)) {
    return [answer];
  }
  return isRecord(answer) ? findAds(answer.results ?? answer.hits ?? []) : [];
}

function remember(state: LatestAds, ads: readonly Ad[]): LatestAds {
  if (ads.length === 0) {
    return state;
  }
  const next = new Map(state);
  for (const ad of ads) {
    const held = next.get(ad.externalID);
    // What was touched last stands last.
    next.delete(ad.externalID);
    next.set(ad.externalID, !held || isNewer(ad, held) ? keepFormat(held, ad) : held);
  }
  for (const externalID of [...next.keys()].slice(0, Math.max(0, next.size - MOST_ADS))) {
    next.delete(externalID);
  }
  return next;
}

/** A full record never gives way to a hit, which says less. */
const keepFormat = (held: Ad | undefined, ad: Ad): Ad =>
  held && "description" in held && !("description" in ad) ? bringUpToDate(held, ad) : ad;

function change(
  state: LatestAds,
  { ad, changes }: Omit<ReturnType<typeof changeLatestAd>, "type">,
): LatestAds {
  const held = state.get(ad.externalID) ?? ad;
  // The marketplace's own record of the change will be at least as new.
  return remember(state, [{ ...held, ...changes, updatedAt: timeOf(held) + 1 } as Ad]);
}

const none: LatestAds = new Map();

/** The newest record of each ad, whichever answer brought it. */
export function latestAdsReducer(state: LatestAds = none, action: UnknownAction): LatestAds {
  if (answers.has(action.type)) {
    return remember(state, findAds(action.data ?? action.content));
  }
  switch (action.type) {
    case LatestAdsActions.CHANGE:
      return change(state, action as ReturnType<typeof changeLatestAd>);
    case LatestAdsActions.FORGET:
      return none;
    default:
      return state;
  }
}
