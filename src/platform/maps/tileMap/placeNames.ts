import type { MapPoint } from "../types.ts";
import { project, type WorldPoint, worldSize } from "./mercator.ts";

/** A place as the list of names has it. */
export interface Place {
  name: Readonly<Record<string, string>>;
  latitude: number;
  longitude: number;
  /** 0 for a country, then regions, large towns, towns, quarters and single places. */
  rank: number;
}

interface PlaceName {
  text: string;
  rank: number;
  point: WorldPoint;
}

/** From which zoom on, and up to which one, the names of a rank are shown. */
const SHOWN: readonly (readonly [number, number])[] = [
  [4, 7.5],
  [8.5, 10],
  [7.5, 14],
  [10, 15.5],
  [12.5, 18],
  [14.5, 18],
];
const HEIGHT = 20;
const LETTER = 7.5;
const GAP = 6;

const widthOf = (text: string) => text.length * LETTER + GAP;
const isNear = (one: MapPoint, other: MapPoint, width: number) =>
  Math.abs(one.x - other.x) < width && Math.abs(one.y - other.y) < HEIGHT + GAP;

/** The names that find room at a zoom, the more important ones first. They don't depend on where the map is moved. */
export function chooseNames(places: readonly Place[], language: string, zoom: number): PlaceName[] {
  const scale = worldSize(zoom);
  const taken: { name: PlaceName; at: MapPoint }[] = [];
  for (const { name, rank, ...coordinate } of [...places].sort((one, other) => one.rank - other.rank)) {
    const [from = 0, to = 0] = SHOWN[rank] ?? [];
    const text = name[language] ?? name.en;
    if (zoom < from || zoom > to || !text) {
      continue;
    }
    const point = project(coordinate);
    const at = { x: point.x * scale, y: point.y * scale };
    if (!taken.some((other) => isNear(at, other.at, (widthOf(text) + widthOf(other.name.text)) / 2))) {
      taken.push({ name: { text, rank, point }, at });
    }
  }
  return taken.map(({ name }) => name);
}
