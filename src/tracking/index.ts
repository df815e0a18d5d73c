export * from "./actions";
export * from "./constants";
export { AnalyticsDebugMessage, analyticsDebugReducer } from "./debug";
export * from "./hooks";
export { identifyUser, logOutOfEngagement, setUserAttributes } from "./identity";
export * from "./leads";
export * from "./performance";
export * from "./pipeline";
export {
  getIsTrackingSessionActive,
  sessionTrackingMonitorSaga,
  TrackingSessionPresenceChannel,
} from "./presence";
export { getAppFlavor } from "./records/appFlavor";
export * from "./records/events";
export { getExtraFieldsData } from "./records/extraFields";
export * from "./records/hierarchies";
export * from "./records/transforms";
export { useNavigationTracking, useTrackFilterChange, useTrackSearchBox } from "./screenViews/hooks";
export * from "./selectors";
export { trackFacebookEvents } from "./socialEvents";
export type * from "./types";
