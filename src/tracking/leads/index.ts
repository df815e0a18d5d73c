export { adChatLeadSaga, ingestHomeBannerMetrics, leadTrackingSagas } from "./sagas";
export { UniqueLeadManager, type UniqueLeadType } from "./UniqueLeadManager";
