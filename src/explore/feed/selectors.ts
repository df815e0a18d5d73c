import { createSelector } from "reselect";
import { selectLocalHiddenAds } from "src/ad/selectors";
import { anyLoad, doesStateMatchFilters, ResourceActionStatus, ResourceFetchReason } from "src/api";
import { AppError, AppErrorName, EMPTY_ARRAY, type RootState } from "src/core";
import type { FeedSection } from "../types";
import { FEWEST_ADS_IN_SECTION } from "./constants";

interface Feed {
  data: readonly FeedSection[] | null;
  loading: boolean;
  error: unknown;
}

const { FULL_FOREGROUND_REFRESH, FOREGROUND_REFRESH, USER_REFRESH, UNKNOWN } = ResourceFetchReason;
const inForeground = [FULL_FOREGROUND_REFRESH, FOREGROUND_REFRESH, USER_REFRESH];
const awaited = { ...anyLoad, reasons: [...inForeground, UNKNOWN] };
const failed = { statuses: [ResourceActionStatus.FAILED], reasons: inForeground };

function withoutAds(section: FeedSection, hidden: readonly string[]): FeedSection {
  const hits = section.hits.filter(({ externalID }) => !hidden.includes(externalID));
  return hits.length === section.hits.length ? section : { ...section, hits };
}

export const selectFeed = createSelector(
  [(state: RootState) => state.feed, selectLocalHiddenAds],
  (feed, hidden): Feed => {
    const data = (feed.data ?? EMPTY_ARRAY)
      .map((section) => withoutAds(section, hidden))
      .filter(({ hits }) => hits.length >= FEWEST_ADS_IN_SECTION);
    if (doesStateMatchFilters(feed, awaited)) {
      return { data, loading: true, error: null };
    }
    if (doesStateMatchFilters(feed, failed)) {
      return { data: null, loading: false, error: feed.fetch.error };
    }
    if (data.length > 0) {
      return { data, loading: false, error: null };
    }
    const error = new AppError("There are not enough hits on feed", {
      name: AppErrorName.FEED_NOT_ENOUGH_HITS,
    });
    return { data: null, loading: false, error };
  },
);
