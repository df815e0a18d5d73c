import { useCallback, useEffect, useMemo } from "react";
import { createSelector } from "reselect";
import { selectVerticalFeaturedAdsFilters } from "src/api";
import { useReturn } from "src/api/fresh";
import { selectCategoriesAsDictBySlug } from "src/categories/selectors";
import { useActiveIndexName } from "src/core";
import { CategorySlug, type LiteAd, type SearchParams } from "src/domain";
import { isAdRow } from "src/listing/enhancers";
import { createPromotedSlots, useReduxlessSearch } from "src/search";
import { type SearchSettings, SlotBorrowStrategy } from "src/search/engine";

const HITS_PER_PAGE = 6;

type RemoteFilters = ReturnType<typeof selectVerticalFeaturedAdsFilters>[string];

const transformFeaturedAdsFilters = ({
  agencyExternalID,
  location,
  price,
}: RemoteFilters = {}): SearchParams => ({
  ...(agencyExternalID ? { agencyExternalID } : {}),
  ...(location ? { location } : {}),
  ...(price ? { extraFields: { price } } : {}),
});

export const selectPropertyFeaturedAdsSearchParams = createSelector(
  [selectVerticalFeaturedAdsFilters, selectCategoriesAsDictBySlug],
  (filters, categories): SearchParams => ({
    category: categories[CategorySlug.PROPERTIES],
    ...transformFeaturedAdsFilters(filters[CategorySlug.PROPERTIES]),
  }),
);

/** Elite ads first; featured ones fill up where those run out. */
export function useFeaturedEliteSettings(eliteShare = HITS_PER_PAGE): SearchSettings {
  const indexName = useActiveIndexName().ads;
  return useMemo(
    () => ({
      hitsPerPage: HITS_PER_PAGE,
      slotRules: {
        activeFor: [indexName],
        default: {
          slots: createPromotedSlots(),
          hitsPerSlot: [eliteShare, 0],
          borrowStrategy: SlotBorrowStrategy.FROM_BEGINNING,
        },
      },
    }),
    [indexName, eliteShare],
  );
}

export function useFeaturedAds(params: SearchParams): readonly LiteAd[] {
  const { ads, error, search } = useReduxlessSearch();
  const settings = useFeaturedEliteSettings();
  const load = useCallback(() => void search({ ...params, page: 1 }, settings), [search, params, settings]);
  useEffect(load, [load]);
  useReturn(() => error && load());
  return useMemo(() => ads.filter(isAdRow), [ads]);
}
