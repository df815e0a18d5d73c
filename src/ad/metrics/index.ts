export { AdStats } from "./AdStats";
export { useAdFavorites, useAdMetrics, useAdViews } from "./hooks";
export { adMetricsSaga, fetchAdMetrics } from "./sagas";
