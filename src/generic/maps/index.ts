export { Circle, LocationMap as Map, MapPlaceholder, Marker } from "./Map";
