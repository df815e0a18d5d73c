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
export * from "./reducer";
export * from "./sagas";
export * from "./selectors";
export { showNoCloseLocationToast } from "./toasts";
export type * from "./types";
