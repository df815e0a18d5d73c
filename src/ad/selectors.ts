import { createSelector } from "reselect";
import { createResourceSelector, type ResourceFetchState } from "src/api";
import { EMPTY_ARRAY, EMPTY_OBJECT, isNotFound, Resource, type RootState } from "src/core";

export const selectAd = createResourceSelector(Resource.AD);
export const selectAdContactInfo = createResourceSelector(Resource.AD_CONTACT_INFO);
export const selectSellerProfile = createResourceSelector(Resource.SELLER_PROFILE);
export const selectAgencyProfileData = createResourceSelector(Resource.AGENCY_PROFILE);
export const selectAdsMetricsData = createResourceSelector(Resource.AD_METRICS, EMPTY_OBJECT);
export const selectFavorites = createResourceSelector(Resource.FAVORITES, EMPTY_ARRAY);
export const selectLocalHiddenAds = createResourceSelector(Resource.LOCAL_HIDDEN_ADS, EMPTY_ARRAY);

export function selectContactInfoPhone(state: RootState): string | undefined {
  const info = selectAdContactInfo(state);
  return info?.mobile || info?.phone || undefined;
}

export const selectContactInfoWhatsApp = (state: RootState): string | undefined =>
  selectAdContactInfo(state)?.whatsapp || undefined;

const selectFavoriteIDs = createSelector(
  [selectFavorites],
  (ads) => new Set(ads.map(({ externalID }) => externalID)),
);

export const selectIsAdFavorite = (state: RootState, adExternalID: string): boolean =>
  selectFavoriteIDs(state).has(adExternalID);

/** The slices that hold one record at a time: that of whichever page asked last. */
type SingleRecord =
  | typeof Resource.AD
  | typeof Resource.AD_CONTACT_INFO
  | typeof Resource.SELLER_PROFILE
  | typeof Resource.AGENCY_PROFILE;

/** How the slice's last fetch went, if it was for this record. */
export function selectFetchFor(
  state: RootState,
  key: SingleRecord,
  externalID: string,
): ResourceFetchState | undefined {
  const { fetch } = state[key];
  const { params } = fetch;
  const isAsked = typeof params === "object" && params !== null && "externalID" in params;
  return isAsked && params.externalID === externalID ? fetch : undefined;
}

/** Whether the backend no longer has the record. A list may show it for a while yet. */
export function selectIsGone(state: RootState, key: SingleRecord, externalID: string): boolean {
  return isNotFound(selectFetchFor(state, key, externalID)?.error);
}

const ifItIs = <Held extends { externalID: string }>(held: Held | null, externalID: string | undefined) =>
  held !== null && held.externalID === externalID ? held : null;

export const selectAdByID = (state: RootState, externalID: string) => ifItIs(selectAd(state), externalID);

export const selectSellerProfileByID = (state: RootState, externalID: string | undefined) =>
  ifItIs(selectSellerProfile(state), externalID);
