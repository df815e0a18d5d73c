import { createContext, useContext } from "react";
import type { MapCoordinate, MapPoint } from "../types.ts";
import { type MapView, project, type Size, toScreen } from "./mercator.ts";

export interface ShownMap {
  view: MapView;
  size: Size;
}

/** What the map shows, for the things on it. */
export const ShownMapContext = createContext<ShownMap | null>(null);

/** Where a place is on the map; nothing outside of one. */
export function usePosition(coordinate: MapCoordinate): { position: MapPoint; zoom: number } | null {
  const map = useContext(ShownMapContext);
  return map && { position: toScreen(map.view, map.size, project(coordinate)), zoom: map.view.zoom };
}
