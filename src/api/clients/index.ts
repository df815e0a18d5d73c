export { API } from "./constants";
export { ElasticSearchAPI, type FeedSection, type RelatedAdsRequest } from "./ElasticSearchAPI";
export { LocalStorageAPI } from "./LocalStorageAPI";
export { createAPIClients, selectAPI } from "./selectAPI";
