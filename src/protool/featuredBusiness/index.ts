export { FeaturedBusinessItem } from "./components/FeaturedBusinessItem";
export * from "./components/FeaturedBusinessList";
export * from "./hooks";
export * from "./reducer";
export * from "./sagas";
export { selectFeaturedBusiness, selectIsFeaturedBusinessAvailable } from "./selectors";
