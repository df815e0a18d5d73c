export { API } from "./constants";
export {
  ElasticSearchAPI,
  type FeedSection,
  type RelatedAdsRequest,
  readLocations,
} from "./ElasticSearchAPI";
export { LocalStorageAPI } from "./LocalStorageAPI";
export { createAPIClients, selectAPI } from "./selectAPI";
export { sendPhoto } from "./sendPhoto";
