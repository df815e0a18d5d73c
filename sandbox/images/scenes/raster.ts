/*
 * Turns solids into triangles with smooth normals and fills projected triangles into a
 * picture-sized depth buffer. The buffer records which triangle is nearest at a pixel, not its
 * colour, so that shading can wait until hidden surfaces are out of the way. The small vector
 * functions serve both this geometry and the camera.
 */
import type { Point, Solid } from "./shapes.ts";

/** Across and down on the picture, and a nearness that is linear there. */
type Projected = Point;

/** What is nearest at each pixel. */
export class Raster {
  readonly nearness: Float32Array;
  /** The index of the triangle, or -1. */
  readonly owner: Int32Array;

  constructor(
    readonly width: number,
    readonly height: number,
  ) {
    // Minus infinity loses to any finite nearness, so the first triangle to cover a pixel takes
    // it.
    this.nearness = new Float32Array(width * height).fill(Number.NEGATIVE_INFINITY);
    this.owner = new Int32Array(width * height).fill(-1);
  }

  fill(a: Projected, b: Projected, c: Projected, owner: number): void {
    // Twice the signed area. Its sign cancels out in the two slopes below, so corners may run
    // either way round; slivers are dropped because the slopes would explode.
    const area = (b[0] - a[0]) * (c[1] - a[1]) - (c[0] - a[0]) * (b[1] - a[1]);
    if (Math.abs(area) < 1e-6) {
      return;
    }
    const perColumn = ((b[2] - a[2]) * (c[1] - a[1]) - (c[2] - a[2]) * (b[1] - a[1])) / area;
    const perLine = ((c[2] - a[2]) * (b[0] - a[0]) - (b[2] - a[2]) * (c[0] - a[0])) / area;
    const last = Math.min(this.height - 1, Math.floor(Math.max(a[1], b[1], c[1])));
    for (let y = Math.max(0, Math.ceil(Math.min(a[1], b[1], c[1]))); y <= last; y += 1) {
      const ab = crossing(a, b, y);
      const bc = crossing(b, c, y);
      const ca = crossing(c, a, y);
      // Stands in for edges that miss this line, so they cannot widen the span. Crossings at 3.2
      // and 6.7 fill pixels 4 to 6.
      const some = ab ?? bc ?? ca ?? 0;
      const from = Math.max(0, Math.ceil(Math.min(ab ?? some, bc ?? some, ca ?? some)));
      // Without this limit the loop would run on into the next line, as pixels lie in one flat
      // array.
      const to = Math.min(this.width - 1, Math.max(ab ?? some, bc ?? some, ca ?? some));
      let nearness = a[2] + (from - a[0]) * perColumn + (y - a[1]) * perLine;
      for (let pixel = y * this.width + from; pixel <= y * this.width + to; pixel += 1) {
        // On a tie the triangle drawn first keeps the pixel.
        if (nearness > (this.nearness[pixel] ?? 0)) {
          this.nearness[pixel] = nearness;
          this.owner[pixel] = owner;
        }
        nearness += perColumn;
      }
    }
  }
}

function crossing(a: Projected, b: Projected, y: number): number | undefined {
  return a[1] === b[1] || (y - a[1]) * (y - b[1]) > 0
    ? undefined
    : a[0] + ((y - a[1]) * (b[0] - a[0])) / (b[1] - a[1]);
}

export const minus = (a: Point, b: Point): Point => [a[0] - b[0], a[1] - b[1], a[2] - b[2]];
export const dot = (a: Point, b: Point) => a[0] * b[0] + a[1] * b[1] + a[2] * b[2];
export const cross = (a: Point, b: Point): Point => [
  a[1] * b[2] - a[2] * b[1],
  a[2] * b[0] - a[0] * b[2],
  a[0] * b[1] - a[1] * b[0],
];

export function unit([x, y, z]: Point): Point {
  // A zero vector stays zero instead of becoming NaN.
  const length = Math.sqrt(x * x + y * y + z * z) || 1;
  return [x / length, y / length, z / length];
}

export type Corners = readonly [Point, Point, Point];

export interface Triangle {
  solid: Solid;
  corners: Corners;
  /**
   * The corners before any move, from which patterns are painted so that they travel with the
   * solid.
   */
  made: Corners;
  normals: Corners;
  /** Worked out when the triangle is first seen. */
  axes?: readonly [Point, Point];
}

/** Each corner's normal is the mean of the triangles that meet there, so that skins look smooth. */
export function trianglesOf(solid: Solid): Triangle[] {
  const { points, made, triangles } = solid;
  const pick = (list: readonly Point[], start: number) =>
    [
      list[triangles[start] ?? 0],
      list[triangles[start + 1] ?? 0],
      list[triangles[start + 2] ?? 0],
    ] as Corners;
  const sums = points.map((): [number, number, number] => [0, 0, 0]);
  const starts: number[] = [];
  for (let start = 0; start < triangles.length; start += 3) {
    const [a, b, c] = pick(points, start);
    const [x, y, z] = cross(minus(b, a), minus(c, a));
    // Triangles collapsed to a line or point, as at the poles of a skin, have no direction and are
    // left out.
    if (x || y || z) {
      starts.push(start);
      // `pick` hands back the very arrays held in `sums`, so adding here changes them. The cross
      // product grows with the area, which gives large triangles more weight.
      for (const sum of pick(sums, start) as unknown as typeof sums) {
        sum[0] += x;
        sum[1] += y;
        sum[2] += z;
      }
    }
  }
  const normals = sums.map(unit);
  return starts.map((start) => ({
    solid,
    corners: pick(points, start),
    made: pick(made, start),
    normals: pick(normals, start),
    axes: undefined,
  }));
}
