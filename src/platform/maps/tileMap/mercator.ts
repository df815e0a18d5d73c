import type { MapCamera, MapCoordinate, MapPoint, MapRegion } from "../types.ts";

/** A point of the world's square map: 0 to 1 from west to east and from north to south. */
export type WorldPoint = MapPoint;

export interface MapView {
  centre: WorldPoint;
  zoom: number;
}

export interface Size {
  width: number;
  height: number;
}

/** The side of a tile, and of the whole world at zoom 0. */
export const TILE = 256;
const MIN_ZOOM = 2;
export const MAX_ZOOM = 18;
const DEFAULT_ZOOM = 16;
const EQUATOR_IN_METRES = 40_075_017;
/** The square map ends here, north and south. */
const LAST_LATITUDE = 85.0511;

const clamp = (value: number, min: number, max: number) => Math.max(min, Math.min(value, max));
const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

const clampZoom = (zoom: number): number => clamp(zoom, MIN_ZOOM, MAX_ZOOM);
/** The world's width in points. */
export const worldSize = (zoom: number): number => TILE * 2 ** zoom;

export function project({ latitude, longitude }: MapCoordinate): WorldPoint {
  const sine = Math.sin(toRadians(clamp(latitude, -LAST_LATITUDE, LAST_LATITUDE)));
  return { x: longitude / 360 + 0.5, y: 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI) };
}

export function unproject({ x, y }: WorldPoint): MapCoordinate {
  return {
    latitude: (Math.atan(Math.sinh(Math.PI * (1 - 2 * y))) * 180) / Math.PI,
    longitude: (x - 0.5) * 360,
  };
}

export const metresToPoints = (metres: number, latitude: number, zoom: number): number =>
  (metres * worldSize(zoom)) / (EQUATOR_IN_METRES * Math.cos(toRadians(latitude)));

/** The nearest view in which the whole region can be seen. */
function fitRegion(region: MapRegion, { width, height }: Size): MapView {
  const { latitude, longitude, latitudeDelta, longitudeDelta } = region;
  const north = project({ latitude: latitude + latitudeDelta / 2, longitude });
  const south = project({ latitude: latitude - latitudeDelta / 2, longitude });
  const zoom = Math.min(
    Math.log2((width * 360) / (TILE * longitudeDelta)),
    Math.log2(height / (TILE * (south.y - north.y))),
  );
  return { centre: project(region), zoom: clampZoom(zoom) };
}

export function toView(target: MapRegion | MapCamera, size: Size): MapView {
  return "center" in target
    ? { centre: project(target.center), zoom: clampZoom(target.zoom ?? DEFAULT_ZOOM) }
    : fitRegion(target, size);
}

/** Where on the screen a point of the world is. */
export function toScreen({ centre, zoom }: MapView, size: Size, point: WorldPoint): MapPoint {
  const scale = worldSize(zoom);
  return {
    x: size.width / 2 + (point.x - centre.x) * scale,
    y: size.height / 2 + (point.y - centre.y) * scale,
  };
}

export function fromScreen({ centre, zoom }: MapView, size: Size, position: MapPoint): WorldPoint {
  const scale = worldSize(zoom);
  return {
    x: centre.x + (position.x - size.width / 2) / scale,
    y: centre.y + (position.y - size.height / 2) / scale,
  };
}

const within = ({ x, y }: WorldPoint): WorldPoint => ({ x: clamp(x, 0, 1), y: clamp(y, 0, 1) });

/** The view after a finger has dragged the map by some points. */
export function moveBy({ centre, zoom }: MapView, x: number, y: number): MapView {
  const scale = worldSize(zoom);
  return { centre: within({ x: centre.x - x / scale, y: centre.y - y / scale }), zoom };
}

/** Zooms so that what lies under `position` stays there. */
export function zoomTo(view: MapView, size: Size, wanted: number, position?: MapPoint): MapView {
  const zoom = clampZoom(wanted);
  const held = position ?? { x: size.width / 2, y: size.height / 2 };
  const before = fromScreen(view, size, held);
  const after = fromScreen({ centre: view.centre, zoom }, size, held);
  return {
    centre: within({ x: view.centre.x + before.x - after.x, y: view.centre.y + before.y - after.y }),
    zoom,
  };
}
