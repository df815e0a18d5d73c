import type { Coordinates, SearchParams } from "src/domain";
import { getCoordinatesFromFilters } from "./filters";

/** How the search goes on around a place that has too few ads. */
type SlotShape =
  | { type: "neighborhood" | "city"; coordinates: Coordinates }
  /** Through the places that hold the chosen one. */
  | { type: "locationNodes" };

export function chooseShape(searchParams: SearchParams, cityLevel: number): SlotShape {
  const level = searchParams.location?.level ?? 0;
  const coordinates = getCoordinatesFromFilters(searchParams);
  if (!coordinates || level < cityLevel) {
    return { type: "locationNodes" };
  }
  return { type: level > cityLevel ? "neighborhood" : "city", coordinates };
}
