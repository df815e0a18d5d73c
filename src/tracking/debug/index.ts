export { AnalyticsDebugMessage } from "./AnalyticsDebugMessage";
export { ALLOW_ANALYTICS_DEBUG } from "./constants";
export { analyticsDebugReducer } from "./reducer";
