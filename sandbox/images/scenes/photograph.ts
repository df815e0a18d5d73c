/*
 * Renders a scene to raw RGB bytes. The camera is placed from the subject's bounds, and the
 * triangles of subject and backdrop are drawn into a raster that keeps the nearest one at each
 * point. Colours are then worked out on demand by sending a ray back through a raster point to a
 * triangle, the ground or the sky. The raster stores indexes into the triangle list, so that list
 * must keep its order between drawing and colouring.
 */
import type { Size } from "../drawings.ts";
import { mix } from "./colours.ts";
import { dimmed, Shadows, shade } from "./light.ts";
import { cross, dot, minus, Raster, type Triangle, trianglesOf, unit } from "./raster.ts";
import { type Colour, type Point, solidsOf, type Thing } from "./shapes.ts";

export interface Bounds {
  low: Point;
  high: Point;
}

export interface Scene {
  /** What the camera frames. */
  subject: Thing;
  backdrop: Thing;
  ground: (x: number, z: number) => Colour;
  /** By the direction's part across and upwards. */
  sky: (across: number, up: number) => Colour;
  /** Where the camera stands, in degrees around the subject and above the ground. */
  bearing: number;
  elevation: number;
  /** How much of the picture the subject takes; above 1 it runs over the edges. */
  fill: number;
}

const HAZE = 0xcfdbe3;
/** The distance of the picture from the eye, in halves of its width. */
const LENS = 2.5;

export function boundsOf(thing: Thing): Bounds {
  // The reduce below has no start value, so a thing without any points makes it throw.
  const points = solidsOf(thing).flatMap((solid) => solid.points);
  const extreme = (pick: typeof Math.min): Point =>
    points.reduce((best, point) => [
      pick(best[0], point[0]),
      pick(best[1], point[1]),
      pick(best[2], point[2]),
    ]);
  return { low: extreme(Math.min), high: extreme(Math.max) };
}

const middleOf = ({ low, high }: Bounds): Point => [
  (low[0] + high[0]) / 2,
  (low[1] + high[1]) / 2,
  (low[2] + high[2]) / 2,
];

function axesTowards(back: Point) {
  // `back` must have length 1. The cross product gets shorter as the camera rises, hence the
  // `unit`; `up` comes from two perpendicular vectors of length 1 and needs none.
  const right = unit(cross([0, 1, 0], back));
  return { back, right, up: cross(back, right) };
}

/** Steps back until all of the subject is in the picture. */
function placeCamera({ subject, bearing, elevation, fill }: Scene, centre: Point, aspect: number) {
  const [turn, rise] = [(bearing * Math.PI) / 180, (elevation * Math.PI) / 180];
  const axes = axesTowards([
    Math.sin(turn) * Math.cos(rise),
    Math.sin(rise),
    Math.cos(turn) * Math.cos(rise),
  ]);
  // A point at depth d appears reach * LENS / d half-widths from the middle, so it keeps within
  // the fill once d is at least reach * LENS / fill. Adding how far it juts towards the camera
  // makes that a distance from the centre, and the greatest wins. Reach 10, fill 0.5 and a jut of
  // 4 give 4 + 50 = 54.
  const distance = solidsOf(subject)
    .flatMap(({ points }) => points)
    .reduce((most, point) => {
      const offset = minus(point, centre);
      // Half the picture's height is 1 / aspect half-widths, so heights are scaled up by the
      // aspect to compare with widths.
      const reach = Math.max(Math.abs(dot(offset, axes.right)), Math.abs(dot(offset, axes.up)) * aspect);
      return Math.max(most, dot(offset, axes.back) + (reach * LENS) / fill);
    }, 0);
  const eye = minus(centre, [-axes.back[0] * distance, -axes.back[1] * distance, -axes.back[2] * distance]);
  return { ...axes, eye, distance };
}

type Camera = ReturnType<typeof placeCamera>;

/** The part of a triangle that lies in front of the camera. */
function clip(corners: readonly Point[], nearest: number): Point[] {
  // Walks the edges in order, keeping corners at or beyond `nearest` and adding a point where an
  // edge crosses it. Depths 1, 3, 3 cut at 2 give four points: a crossing, the two far corners and
  // another crossing.
  return corners.flatMap((from, index) => {
    const to = corners[(index + 1) % corners.length] ?? from;
    // An edge of constant depth divides by zero here; the infinity or NaN fails the range test
    // below, so no point is added.
    const share = (nearest - from[2]) / (to[2] - from[2]);
    const cut: Point[] =
      share > 0 && share < 1
        ? [[from[0] + share * (to[0] - from[0]), from[1] + share * (to[1] - from[1]), nearest]]
        : [];
    return from[2] >= nearest ? [from, ...cut] : cut;
  });
}

function look(triangles: readonly Triangle[], camera: Camera, { width, height }: Size): Raster {
  const raster = new Raster(width, height);
  // Projection divides by depth, which fails at zero and flips the picture behind the eye, so
  // whatever is nearer than a twentieth of the distance is cut away first.
  const [zoom, nearest] = [(LENS * width) / 2, camera.distance / 20];
  triangles.forEach(({ corners }, index) => {
    const seen = corners.map((corner): Point => {
      const offset = minus(corner, camera.eye);
      return [dot(offset, camera.right), dot(offset, camera.up), -dot(offset, camera.back)];
    });
    const [a, b, c, d] = (seen.every(([, , depth]) => depth >= nearest) ? seen : clip(seen, nearest)).map(
      ([x, y, depth]): Point => [width / 2 + (zoom * x) / depth, height / 2 - (zoom * y) / depth, 1 / depth],
    );
    if (a && b && c) {
      raster.fill(a, b, c, index);
    }
    // A clipped triangle can have four corners. Its second half carries the same index, so both
    // are coloured as one triangle.
    if (a && c && d) {
      raster.fill(a, c, d, index);
    }
  });
  return raster;
}

/** The ground is darker beneath the subject, where little of the sky reaches it. */
function shelter({ low, high }: Bounds, x: number, z: number): number {
  // Negative inside the subject's footprint. The ground keeps 0.7 of its light from 0.3 of the
  // shorter side inwards, 0.925 at the edge, and full light from a tenth of that side outwards.
  const outside = Math.max(low[0] - x, x - high[0], low[2] - z, z - high[2]);
  const depth = Math.min(high[0] - low[0], high[2] - low[2]);
  return 1 - 0.3 * Math.min(1, Math.max(0, 0.25 - (2.5 * outside) / depth));
}

/** Answers the colour at each point of the raster. */
function expose(scene: Scene, size: Size) {
  const bounds = boundsOf(scene.subject);
  const centre = middleOf(bounds);
  const camera = placeCamera(scene, centre, size.width / size.height);
  const triangles = solidsOf([scene.subject, scene.backdrop]).flatMap(trianglesOf);
  const { owner, nearness } = look(triangles, camera, size);
  const shadows = new Shadows(triangles, centre, 2.4 * Math.hypot(...minus(bounds.high, bounds.low)));
  const { eye, right, up, back, distance } = camera;
  const { width, height } = size;
  // One array is reused for all rays and overwritten by the next `colourAt`, so nothing may hold
  // on to it between calls.
  const ray: [number, number, number] = [0, 0, 0];

  function colourAt(column: number, line: number): Colour {
    // Undoes the projection in `look` for a depth of 1. Both parts are divided by the width, as
    // one zoom serves both directions.
    const across = (2 * column - width) / width / LENS;
    const rise = (height - 2 * line) / width / LENS;
    const length = Math.sqrt(across * across + rise * rise + 1);
    ray[0] = (right[0] * across + up[0] * rise - back[0]) / length;
    ray[1] = (right[1] * across + up[1] * rise - back[1]) / length;
    ray[2] = (right[2] * across + up[2] * rise - back[2]) / length;
    const index = owner[line * width + column] ?? -1;
    // Nearness is 1 / depth, measured along the view axis; multiplying the depth by `length` gives
    // the distance along the slanted ray.
    const toSolid = index < 0 ? Number.POSITIVE_INFINITY : length / (nearness[line * width + column] ?? 1);
    // The ground is the plane y = 0. It hides whatever part of a solid lies below it.
    const toGround = ray[1] < 0 ? -eye[1] / ray[1] : Number.POSITIVE_INFINITY;
    const way = Math.min(toSolid, toGround);
    if (way === Number.POSITIVE_INFINITY) {
      return scene.sky(ray[0], ray[1]);
    }
    const x = eye[0] + ray[0] * way;
    const y = eye[1] + ray[1] * way;
    const z = eye[2] + ray[2] * way;
    const sun = shadows.sunAt(x, y, z);
    const triangle = toSolid < toGround ? triangles[index] : undefined;
    const colour = triangle
      ? shade(triangle, x, y, z, ray, sun)
      : dimmed(scene.ground(x, z), (0.68 + 0.32 * sun) * shelter(bounds, x, z));
    // The share of haze is 0 at 1.5 camera distances and reaches its cap of 0.6 at 9.9; nearer
    // than 1.5 `mix` is handed a negative share.
    return mix(colour, HAZE, Math.min(0.6, (way / distance - 1.5) / 14));
  }
  return colourAt;
}

/**
 * Adds the differences in green and red; blue does not count. 0x808080 and 0x8a8b80 differ by 10 +
 * 11 = 21, just enough for an edge.
 */
const differ = (a: Colour, b: Colour) =>
  Math.abs(((a >> 8) & 255) - ((b >> 8) & 255)) + Math.abs((a >> 16) - (b >> 16)) > 20;

/** Red, green and blue of each pixel. A pixel at an edge is the mean of four points, so that edges have no steps. */
export function photograph(scene: Scene, { width, height }: Size): Buffer {
  // The raster has two points per pixel in both directions, but one colour per pixel is worked out
  // at first. The other three are asked for at edges, which spares most of the shading in even
  // areas.
  const colourAt = expose(scene, { width: 2 * width, height: 2 * height });
  const rough = new Int32Array(width * height).map((_, pixel) =>
    colourAt(2 * (pixel % width), 2 * Math.floor(pixel / width)),
  );
  // The memory starts with arbitrary content; the loop below writes all three bytes of each pixel.
  const pixels = Buffer.allocUnsafe(width * height * 3);
  rough.forEach((first, pixel) => {
    const column = 2 * (pixel % width);
    const line = 2 * Math.floor(pixel / width);
    const isEdge = differ(first, rough[pixel + 1] ?? first) || differ(first, rough[pixel + width] ?? first);
    const colour = isEdge
      ? mix(
          mix(first, colourAt(column + 1, line), 0.5),
          mix(colourAt(column, line + 1), colourAt(column + 1, line + 1), 0.5),
          0.5,
        )
      : first;
    // A buffer keeps the low eight bits of what is stored, so the shifted colours need no mask.
    pixels[pixel * 3] = colour >> 16;
    pixels[pixel * 3 + 1] = colour >> 8;
    pixels[pixel * 3 + 2] = colour;
  });
  return pixels;
}
