export { widgetBannerReducer, widgetBannerSaga } from "./banners/resource";
export { cricketWidgetReducer } from "./cricket/reducer";
export { cricketWidgetSaga } from "./cricket/sagas";
export { feedReducer } from "./feed/reducer";
export { feedSagas, fetchFeedEarly } from "./feed/sagas";
export { exploreScreenLoader } from "./home/loader";
export * from "./property/sagas";
export type * from "./types";
