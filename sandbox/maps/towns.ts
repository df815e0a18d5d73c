import type { Location } from "../store/index.ts";
import { type Box, boxAround, chance, cut, metreAt, type Point, project } from "./geometry.ts";

/** A built-up area with streets that run in its own directions. */
export interface Quarter {
  centre: Point;
  /** A metre as a part of the world's width. */
  metre: number;
  /** The direction of its streets, in radians. */
  turn: number;
  outline: Point[];
  box: Box;
}

const CORNERS = 28;
/** By the level of the place, in metres. */
const RADII = [0, 2200, 1500, 900];

function createOutline(centre: Point, radius: number, seed: number): Point[] {
  return Array.from({ length: CORNERS }, (_, corner) => {
    const angle = (corner / CORNERS) * 2 * Math.PI;
    const reach = radius * (0.75 + 0.2 * Math.sin(angle * 3 + seed) + 0.25 * chance(seed, corner));
    return [centre[0] + Math.cos(angle) * reach, centre[1] + Math.sin(angle) * reach];
  });
}

/** The side of `centre` on which points are nearer to it than to the other place. */
const nearerTo =
  (centre: Point, other: Point) =>
  ([x, y]: Point): number =>
    (centre[0] - other[0]) * (x - (centre[0] + other[0]) / 2) +
    (centre[1] - other[1]) * (y - (centre[1] + other[1]) / 2);

/** The quarters of all towns; where two meet, each ends halfway. Their streets are made up. */
export function createQuarters(locations: readonly Location[]): Quarter[] {
  const places = locations.flatMap(({ geography, level, slug, id }) => {
    const isTown = level === 2 || level === 3 || slug === "beirut";
    return geography && isTown ? [{ id, level, centre: project(geography.lng, geography.lat) }] : [];
  });
  return places.map(({ id, level, centre }) => {
    const metre = metreAt(centre[1]);
    const radius = (RADII[level] ?? 0) * metre;
    const outline = places
      .filter((other) => other.id !== id)
      .filter((other) => Math.hypot(other.centre[0] - centre[0], other.centre[1] - centre[1]) < 3 * radius)
      .reduce((rest, other) => cut(rest, nearerTo(centre, other.centre)), createOutline(centre, radius, id));
    return { centre, metre, turn: chance(id) * Math.PI, outline, box: boxAround(outline) };
  });
}

/** Metres between two streets. */
const BLOCK = 95;
const WAVE = 18;

interface Window {
  /** Corners of the tile in metres from the quarter's centre. */
  corners: readonly Point[];
}

interface Streets {
  /** Every fourth street is wider. */
  wide: Point[][];
  narrow: Point[][];
  parks: Point[][];
  buildings: Point[][];
}

/** What lies on the ground plan of a quarter within a part of the map, in parts of the world. */
export function createStreets(quarter: Quarter, { corners }: Window, hasBuildings: boolean): Streets {
  const { centre, metre, turn } = quarter;
  const [sine, cosine] = [Math.sin(turn), Math.cos(turn)];
  const seed = centre[0] * 1e6;
  const place = (along: number, across: number): Point => {
    const u = along * BLOCK + WAVE * Math.sin(across / 4 + seed);
    const v = across * BLOCK + WAVE * Math.sin(along / 3 + seed);
    return [centre[0] + (u * cosine - v * sine) * metre, centre[1] + (u * sine + v * cosine) * metre];
  };
  const turned = corners.map(
    ([x, y]) => [(x * cosine + y * sine) / BLOCK, (y * cosine - x * sine) / BLOCK] as const,
  );
  const [west, north, east, south] = boxAround(turned).map((value, side) =>
    side < 2 ? Math.floor(value) - 1 : Math.ceil(value) + 1,
  ) as [number, number, number, number];
  const steps = (from: number, to: number) =>
    Array.from({ length: to - from + 1 }, (_, index) => from + index);

  const lines = [
    ...steps(west, east).map((along) => ({
      isWide: along % 4 === 0,
      points: steps(north, south).map((across) => place(along, across)),
    })),
    ...steps(north, south).map((across) => ({
      isWide: across % 4 === 0,
      points: steps(west, east).map((along) => place(along, across)),
    })),
  ];
  const blocks = steps(west, east - 1).flatMap((along) =>
    steps(north, south - 1).map((across) => [along, across] as const),
  );
  const isPark = ([along, across]: readonly [number, number]) => chance(seed, along, across) < 0.05;
  const area = (along: number, across: number, width: number, depth: number): Point[] => [
    place(along, across),
    place(along + width, across),
    place(along + width, across + depth),
    place(along, across + depth),
  ];
  return {
    wide: lines.filter(({ isWide }) => isWide).map(({ points }) => points),
    narrow: lines.filter(({ isWide }) => !isWide).map(({ points }) => points),
    parks: blocks.filter(isPark).map(([along, across]) => area(along, across, 1, 1)),
    buildings: hasBuildings
      ? blocks
          .filter((block) => !isPark(block))
          .flatMap(([along, across]) =>
            [0, 1, 2, 3].map((corner) => {
              const size = 0.24 + 0.1 * chance(seed, along, across, corner);
              return area(
                along + 0.14 + (corner % 2) * 0.38,
                across + 0.14 + (corner >> 1) * 0.38,
                size,
                size,
              );
            }),
          )
      : [],
  };
}
