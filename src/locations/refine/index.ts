export {
  ChildLocationsList,
  SectionedLocationList as SectionLocationsList,
} from "./components/ChildLocationsList";
export {
  ChooseYourLocationButton,
  CurrentLocationSelector,
  firstLocationTracking,
} from "./components/currentLocation";
export { LocationBar } from "./components/LocationBar";
export { LocationSearchBar } from "./components/LocationSearchBar";
export { LocationHitList, LocationsList } from "./components/LocationsList";
export {
  useLocationMaxLevelFromCategory,
  useRefineLocation,
  useTrackLocationSearchFocus,
} from "./hooks";
export { locationSearchSagas, refineLocation } from "./sagas";
