export { adChatLeadSaga, ingestHomeBannerMetrics, leadTrackingSagas } from "./sagas";
export { UniqueLeadManager } from "./UniqueLeadManager";
