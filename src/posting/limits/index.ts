export { findFreeLimitUsageByAd } from "./findFreeLimitUsageByAd";
export * from "./hooks";
export * from "./sagas";
export {
  selectAdLimits,
  selectCanPostAdForFree,
  selectDurationUntilNextFreePostByAd,
  selectFreeAdLimitsByAd,
} from "./selectors";
