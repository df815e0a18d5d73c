import { type Box, overlaps, type Point } from "./geometry.ts";
import { border, findLand } from "./land.ts";
import type { Palette } from "./palettes.ts";
import type { Road } from "./roads.ts";
import { createStreets, type Quarter } from "./towns.ts";

interface Tile {
  zoom: number;
  x: number;
  y: number;
}

export interface MapContent {
  roads: readonly Road[];
  quarters: readonly Quarter[];
}

const SIZE = 256;
/** Lines are drawn on beyond the edges, so that tiles fit together. */
const MARGIN = 0.05;
const [FIRST_TOWNS, FIRST_ROADS, FIRST_MAIN_ROADS, FIRST_STREETS, FIRST_BUILDINGS] = [9, 7, 9, 13, 16];

const widthAt = (zoom: number, metres: number, least: number) =>
  Math.max(least, (metres * SIZE * 2 ** zoom) / 33_000_000).toFixed(1);

function createPen({ zoom, x, y }: Tile) {
  const count = 2 ** zoom;
  const write = ([px, py]: Point) =>
    `${((px * count - x) * SIZE).toFixed(1)} ${((py * count - y) * SIZE).toFixed(1)}`;
  const line = (points: readonly Point[]) => `M${points.map(write).join("L")}`;
  const box: Box = [
    (x - MARGIN) / count,
    (y - MARGIN) / count,
    (x + 1 + MARGIN) / count,
    (y + 1 + MARGIN) / count,
  ];
  return {
    box,
    line,
    area: (rings: readonly (readonly Point[])[]) => rings.map((ring) => `${line(ring)}Z`).join(""),
    /** Only the stretches of a line that touch the tile. */
    near: (points: readonly Point[]) =>
      points
        .slice(1)
        .map((end, index) => {
          const start = points[index] ?? end;
          const reach: Box = [
            Math.min(start[0], end[0]),
            Math.min(start[1], end[1]),
            Math.max(start[0], end[0]),
            Math.max(start[1], end[1]),
          ];
          return overlaps(reach, box) ? line([start, end]) : "";
        })
        .join(""),
  };
}

type Pen = ReturnType<typeof createPen>;

const fill = (path: string, colour: string) => (path ? `<path d="${path}" fill="${colour}"/>` : "");
const stroke = (path: string, colour: string, width: number | string, more = "") =>
  path
    ? `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linejoin="round" stroke-linecap="round" ${more}/>`
    : "";

function drawQuarter(quarter: Quarter, pen: Pen, zoom: number, colours: Palette): string {
  if (zoom < FIRST_STREETS) {
    return fill(pen.area([quarter.outline]), colours.town);
  }
  const [west, north, east, south] = pen.box;
  const toMetres = (x: number, y: number): Point => [
    (x - quarter.centre[0]) / quarter.metre,
    (y - quarter.centre[1]) / quarter.metre,
  ];
  const corners = [
    toMetres(west, north),
    toMetres(east, north),
    toMetres(east, south),
    toMetres(west, south),
  ];
  const { wide, narrow, parks, buildings } = createStreets(quarter, { corners }, zoom >= FIRST_BUILDINGS);
  const outline = pen.area([quarter.outline]);
  const name = `q${Math.round(quarter.centre[0] * 1e8)}`;
  const streets = (lines: Point[][]) => lines.map(pen.line).join("");
  return `<clipPath id="${name}"><path d="${outline}"/></clipPath><g clip-path="url(#${name})">
${fill(outline, colours.town)}${fill(pen.area(parks), colours.park)}${fill(pen.area(buildings), colours.building)}
${stroke(streets(narrow), colours.street, widthAt(zoom, 7, 0.4))}${stroke(streets(wide), colours.street, widthAt(zoom, 14, 1))}
</g>${stroke(outline, colours.street, widthAt(zoom, 16, 1))}`;
}

function drawRoads(roads: readonly Road[], pen: Pen, zoom: number, colours: Palette): string {
  const pathOf = (kind: Road["kind"]) =>
    roads
      .filter((road) => road.kind === kind && overlaps(road.box, pen.box))
      .map(({ points }) => pen.near(points))
      .join("");
  const main = zoom >= FIRST_MAIN_ROADS ? pathOf("main") : "";
  const motorway = zoom >= FIRST_ROADS ? pathOf("motorway") : "";
  const mainWidth = Number(widthAt(zoom, 16, zoom < 11 ? 1 : 2));
  const motorwayWidth = Number(widthAt(zoom, 24, zoom < 10 ? 1.4 : 3));
  return [
    stroke(main, colours.mainEdge, mainWidth + 1),
    stroke(motorway, colours.motorwayEdge, motorwayWidth + 1.2),
    stroke(main, colours.main, mainWidth),
    stroke(motorway, colours.motorway, motorwayWidth),
  ].join("");
}

/** A tile of the map as an SVG picture. */
export function drawTile(tile: Tile, { roads, quarters }: MapContent, colours: Palette): string {
  const { zoom } = tile;
  const pen = createPen(tile);
  const { rings, better } = findLand(pen.box, zoom);
  const seen = zoom < FIRST_TOWNS ? [] : quarters.filter(({ box }) => overlaps(box, pen.box));
  const coast = pen.area(better ? better.rings : rings);
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${SIZE} ${SIZE}" width="${2 * SIZE}" height="${2 * SIZE}">
<rect width="${SIZE}" height="${SIZE}" fill="${colours.sea}"/>
<path d="${pen.area(rings)}" fill="${colours.land}" fill-rule="evenodd"/>
${better ? fill(pen.area([better.sea]), colours.sea) + fill(coast, colours.land) : ""}
<clipPath id="land"><path d="${coast}"/></clipPath>
<g clip-path="url(#land)">${seen.map((quarter) => drawQuarter(quarter, pen, zoom, colours)).join("")}</g>
${drawRoads(roads, pen, zoom, colours)}
${zoom > 4 ? stroke(pen.near(border), colours.border, zoom < 8 ? 1 : 1.6, zoom < 8 ? "" : 'stroke-dasharray="6 3 2 3"') : ""}
</svg>`;
}
