export { API } from "./constants";
export { ElasticSearchAPI, type FeedSection, type RelatedAdsRequest } from "./ElasticSearchAPI";
export { type InAppReviewRecord, LocalStorageAPI } from "./LocalStorageAPI";
export { type APIClients, createAPIClients, selectAPI } from "./selectAPI";
