export type Point = readonly [x: number, y: number];
export type Box = readonly [west: number, north: number, east: number, south: number];

const EQUATOR_IN_METRES = 40_075_017;
const LAST_LATITUDE = 85.0511;

/** A place on the square map of the world, from 0 to 1. */
export function project(longitude: number, latitude: number): Point {
  const sine = Math.sin((Math.max(-LAST_LATITUDE, Math.min(latitude, LAST_LATITUDE)) * Math.PI) / 180);
  return [longitude / 360 + 0.5, 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)];
}

/** A metre at that height of the map, as a part of the world's width. */
export const metreAt = (y: number): number => Math.cosh(Math.PI * (1 - 2 * y)) / EQUATOR_IN_METRES;

export function boxAround(points: readonly Point[]): Box {
  const xs = points.map(([x]) => x);
  const ys = points.map(([, y]) => y);
  return [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)];
}

export const overlaps = (one: Box, other: Box): boolean =>
  one[0] <= other[2] && other[0] <= one[2] && one[1] <= other[3] && other[1] <= one[3];

/** The part of a polygon on which `side` is not negative. The function must be linear. */
export function cut(polygon: readonly Point[], side: (point: Point) => number): Point[] {
  return polygon.flatMap((point, index) => {
    const previous = polygon.at(index - 1) ?? point;
    const [before, now] = [side(previous), side(point)];
    const crossing = (): Point => {
      const part = before / (before - now);
      return [previous[0] + (point[0] - previous[0]) * part, previous[1] + (point[1] - previous[1]) * part];
    };
    const enters = before < 0 !== now < 0 ? [crossing()] : [];
    return now < 0 ? enters : [...enters, point];
  });
}

export function cutToBox(polygon: readonly Point[], [west, north, east, south]: Box): Point[] {
  return [
    ([x]: Point) => x - west,
    ([x]: Point) => east - x,
    ([, y]: Point) => y - north,
    ([, y]: Point) => south - y,
  ].reduce<Point[]>((rest, side) => (rest.length > 0 ? cut(rest, side) : rest), [...polygon]);
}

/** A number from 0 to 1 that looks random and is always the same for the same values. */
export function chance(...values: number[]): number {
  const mixed = values.reduce((sum, value, index) => sum + value * (12.9898 + index * 65.233), 4.1414);
  const large = Math.sin(mixed) * 43_758.5453;
  return large - Math.floor(large);
}

/** Bends a line as land does, always in the same way. */
export function meander(line: readonly Point[], longest: number, strength: number): Point[] {
  return line.flatMap((point, index) => {
    const next = line[index + 1];
    return next ? [point, ...between(point, next, longest, strength)] : [point];
  });
}

function between(start: Point, end: Point, longest: number, strength: number): Point[] {
  const [dx, dy] = [end[0] - start[0], end[1] - start[1]];
  if (Math.hypot(dx, dy) < longest) {
    return [];
  }
  const bend = (chance(start[0] * 9e5, end[1] * 9e5) - 0.5) * strength;
  const middle: Point = [(start[0] + end[0]) / 2 - dy * bend, (start[1] + end[1]) / 2 + dx * bend];
  return [...between(start, middle, longest, strength), middle, ...between(middle, end, longest, strength)];
}

/** Rounds the corners of a line by cutting them off. */
export function round(line: readonly Point[]): Point[] {
  const first = line[0];
  const last = line.at(-1);
  const cuts = line.slice(1).flatMap((end, index): Point[] => {
    const start = line[index] ?? end;
    const at = (part: number): Point => [
      start[0] + (end[0] - start[0]) * part,
      start[1] + (end[1] - start[1]) * part,
    ];
    return [at(0.25), at(0.75)];
  });
  return first && last ? [first, ...cuts, last] : [];
}
