import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import { join } from "node:path";
import { feature } from "topojson-client";
import type { GeometryCollection, Topology } from "topojson-specification";
import { type Box, boxAround, cutToBox, overlaps, type Point, project, round } from "./geometry.ts";

export interface Ring {
  points: Point[];
  box: Box;
}

const toRing = (points: Point[]): Ring => ({ points, box: boxAround(points) });

function readWorld(detail: "10m" | "50m"): Ring[] {
  const path = createRequire(import.meta.url).resolve(`world-atlas/land-${detail}.json`);
  const world: Topology<{ land: GeometryCollection }> = JSON.parse(readFileSync(path, "utf8"));
  return feature(world, world.objects.land).features.flatMap(({ geometry }) => {
    const polygons =
      geometry.type === "MultiPolygon"
        ? geometry.coordinates
        : geometry.type === "Polygon"
          ? [geometry.coordinates]
          : [];
    return polygons.flatMap((rings) =>
      rings.map((ring) => toRing(ring.map(([longitude = 0, latitude = 0]) => project(longitude, latitude)))),
    );
  });
}

interface LebanonFile {
  /** From south to north, beyond both ends of the country. */
  coast: [number, number][];
  border: [number, number][];
}

const file: LebanonFile = JSON.parse(readFileSync(join(import.meta.dirname, "data", "lebanon.json"), "utf8"));
const toPoints = (line: readonly [number, number][]) => line.map(([x, y]) => project(x, y));

export const coast = file.coast;
export const border = toPoints(file.border);

/** Within this box the coast is known in detail: longitudes and latitudes. */
const [WEST, NORTH, EAST, SOUTH] = [34.6, 35.19, 37.2, 32.803];
const detailed: Box = [...project(WEST, NORTH), ...project(EAST, SOUTH)];
const detailedLand = toRing([
  project(EAST, SOUTH),
  project(coast[0]?.[0] ?? WEST, SOUTH),
  ...round(toPoints(coast)),
  project(coast.at(-1)?.[0] ?? WEST, NORTH),
  project(EAST, NORTH),
]);

const FIRST_DETAILED_ZOOM = 7;
const worlds = new Map<string, Ring[]>();

function world(zoom: number): Ring[] {
  const detail = zoom < FIRST_DETAILED_ZOOM ? "50m" : "10m";
  const rings = worlds.get(detail) ?? readWorld(detail);
  worlds.set(detail, rings);
  return rings;
}

export interface Land {
  /** Holes are rings too: the even-odd rule fills the land. */
  rings: Point[][];
  /** Sea to paint over these rings, and better land on it. */
  better?: { sea: Point[]; rings: Point[][] };
}

const within = (rings: readonly Ring[], box: Box): Point[][] =>
  rings
    .filter((ring) => overlaps(ring.box, box))
    .map(({ points }) => cutToBox(points, box))
    .filter(({ length }) => length > 2);

const contains = ([west, north, east, south]: Box, inner: Box): boolean =>
  west <= inner[0] && north <= inner[1] && east >= inner[2] && south >= inner[3];

/** The land in a part of the map. */
export function findLand(box: Box, zoom: number): Land {
  if (zoom >= FIRST_DETAILED_ZOOM && contains(detailed, box)) {
    return { rings: within([detailedLand], box) };
  }
  const rings = within(world(zoom), box);
  if (zoom < FIRST_DETAILED_ZOOM || !overlaps(detailed, box)) {
    return { rings };
  }
  const [west, north, east, south] = detailed;
  const sea = cutToBox(
    [
      [west, north],
      [east, north],
      [east, south],
      [west, south],
    ],
    box,
  );
  return { rings, better: { sea, rings: within([detailedLand], box) } };
}
