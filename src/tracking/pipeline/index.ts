export { computeCategoriesData } from "./composeParameters";
export { trackAnalyticsEvent } from "./delivery";
export { trackFeedSaga, trackSearchSaga } from "./pageViews";
export { trackAdEventsSaga, trackEventSaga, trackingSagas } from "./sagas";
