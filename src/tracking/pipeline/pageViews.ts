import { selectFlatCategoryFieldsForFilters } from "src/categories/selectors";
import { joinList, select } from "src/core";
import type { Location, SearchParams } from "src/domain";
import { type SearchRootState, selectFeaturedAdsCount, selectTotalSearchHitCount } from "src/search/engine";
import { call, type SagaGenerator } from "typed-redux-saga";
import { trackEventAction } from "../actions";
import { EventName, PageType } from "../constants";
import { getLocationVariables } from "../records/hierarchies";
import { transformSearchParamsForTracking } from "../records/transforms";
import { selectAvailableFilters } from "../selectors";
import type { EventParameters, TrackedEvent } from "../types";
import { trackEventSaga } from "./sagas";

type Hits = readonly { externalID: string }[];

const GROUP_SIZE = 8;
const HIT_COUNT = "search_result_count";

/** The services cut long values, so the ads come in groups. */
export function splitHitsInGroups(hits: Hits): EventParameters {
  const groups: Record<string, string> = {};
  for (let start = 0; start < hits.length; start += GROUP_SIZE) {
    const group = hits.slice(start, start + GROUP_SIZE);
    groups[`ad_ids_set${start / GROUP_SIZE + 1}`] = joinList(group.map(({ externalID }) => externalID));
  }
  return groups;
}

function getSearchPageSpecificEvent(
  state: SearchRootState,
  { freeTextQuery }: SearchParams,
  hits: Hits,
): TrackedEvent {
  const { featuredCount, totalFeaturedCount } = selectFeaturedAdsCount(state);
  return {
    event: EventName.PAGE_VIEW,
    parameters: {
      page_type: PageType.SEARCH_RESULTS,
      name: HIT_COUNT,
      value: selectTotalSearchHitCount(state),
      total_featured: `${totalFeaturedCount}, ${featuredCount}`,
      flow_type: freeTextQuery ? "search" : "browse",
      ...splitHitsInGroups(hits),
    },
    selectors: { filters_available: selectAvailableFilters },
  };
}

/** The results page was seen. The impressions of its ads carry the same identifier. */
export function* trackSearchSaga(hits: Hits, params: SearchParams, eventID: string): SagaGenerator<void> {
  const event = yield* select((state: SearchRootState) => {
    const fields = selectFlatCategoryFieldsForFilters(state, { categoryID: params.category?.id });
    const specific = getSearchPageSpecificEvent(state, params, hits);
    const parameters = {
      ...transformSearchParamsForTracking(params, fields),
      ...specific.parameters,
      event_id: eventID,
    };
    return { ...specific, parameters };
  });
  yield* call(trackEventSaga, trackEventAction(event));
}

export function* trackFeedSaga(
  hits: Hits,
  { location }: { location?: Pick<Location, "hierarchy"> | null },
  eventID: string,
): SagaGenerator<void> {
  const event: TrackedEvent = {
    event: EventName.PAGE_VIEW,
    parameters: {
      page_type: PageType.HOME,
      name: HIT_COUNT,
      value: hits.length,
      ...splitHitsInGroups(hits),
      ...getLocationVariables(location?.hierarchy),
      skipUserLocationTracking: true,
      event_id: eventID,
    },
  };
  yield* call(trackEventSaga, trackEventAction(event));
}
