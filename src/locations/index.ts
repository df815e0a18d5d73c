export * from "./actions";
export * from "./constants";
export * from "./hooks";
export {
  computeLocationDisplayName,
  getParentLocation,
  useLocationNameFromAd,
  useLocationNameFromLiteLocations,
  useShortLocationName,
} from "./names";
export { showNoCloseLocationToast } from "./noCloseLocation";
export * from "./reducer";
export * from "./sagas";
export * from "./selectors";
export type * from "./types";
