import { createSelector } from "reselect";
import { ResourceActionStatus } from "src/api";
import { EMPTY_ARRAY, type RootState } from "src/core";
import { AdExtraFieldsKeys, type LiteAd, type SearchParams } from "src/domain";
import { FilterCollection, transformFilterCollectionToSearchParams } from "src/search/engine";
import type { RelatedAdsOption } from "../types";

interface RelatedAdsList {
  ads: readonly LiteAd[];
  /** Finds more of the kind. */
  searchParams: SearchParams;
}

const { PRICE, CONDITION } = AdExtraFieldsKeys;

/** The searches in the slice, if they were started for this ad. */
function selectOptions({ relatedAds }: RootState, adExternalID: string): readonly RelatedAdsOption[] {
  const { params } = relatedAds.fetch;
  return Array.isArray(params) && params[0]?.adExternalID === adExternalID ? params : EMPTY_ARRAY;
}

function toSearchParams(option: RelatedAdsOption): SearchParams {
  const { category, extraFields } = transformFilterCollectionToSearchParams(
    new FilterCollection(option.filters),
  );
  return {
    category,
    extraFields: { [PRICE]: extraFields?.[PRICE], [CONDITION]: extraFields?.[CONDITION] },
  };
}

export const selectRelatedAdsSections = createSelector(
  [selectOptions, (state: RootState) => state.relatedAds.data],
  (options, lists): RelatedAdsList[] =>
    options.flatMap((option, index) => {
      const ads = lists?.[index];
      return ads?.length ? [{ ads, searchParams: toSearchParams(option) }] : [];
    }),
);

/** Undefined while the slice serves another ad. */
export const selectIsSearchingRelatedAds = (state: RootState, adExternalID: string): boolean | undefined =>
  selectOptions(state, adExternalID).length > 0
    ? state.relatedAds.fetch.status === ResourceActionStatus.LOADING
    : undefined;
