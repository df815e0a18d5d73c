export {
  Circle,
  type CircleProps,
  LocationMap as Map,
  MapPlaceholder,
  type MapProps,
  Marker,
  type MarkerProps,
} from "./Map";
