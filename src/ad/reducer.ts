import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const adReducer = createResourceReducer(Resource.AD).reducer;
export const adContactInfoReducer = createResourceReducer(Resource.AD_CONTACT_INFO).reducer;
export const adMetricsReducer = createResourceReducer(Resource.AD_METRICS).reducer;
export const relatedAdsReducer = createResourceReducer(Resource.RELATED_ADS).reducer;
export const reportAdReducer = createResourceReducer(Resource.REPORT_AD).reducer;
export const favoritesReducer = createResourceReducer(Resource.FAVORITES).reducer;
export const localHiddenAdsReducer = createResourceReducer(Resource.LOCAL_HIDDEN_ADS).reducer;
export const sellerProfileReducer = createResourceReducer(Resource.SELLER_PROFILE).reducer;
export const agencyProfileReducer = createResourceReducer(Resource.AGENCY_PROFILE).reducer;
