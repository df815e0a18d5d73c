export { trackFacebookEvents } from "./analyticsEvents";
export { facebookTrackAdViewSaga, facebookTrackLeadSaga, facebookTrackSearchSaga } from "./leadEvents";
export { getFacebookContentType, getFacebookProcessor } from "./processor";
