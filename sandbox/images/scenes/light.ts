import { mix } from "./colours.ts";
import { cross, dot, minus, Raster, type Triangle, unit } from "./raster.ts";
import { type Colour, LIT, type Point } from "./shapes.ts";

/* What is here runs for every pixel, so it works on plain numbers and makes no objects. */

const SUN = unit([-0.42, 0.78, 0.62]);
const SUN_RIGHT = unit(cross([0, 1, 0], SUN));
const SUN_UP = cross(SUN, SUN_RIGHT);
const SHADOW_SIZE = 360;

const along = (axis: Point, x: number, y: number, z: number) => axis[0] * x + axis[1] * y + axis[2] * z;

/** The scene as the sun sees it: what it cannot see lies in shadow. */
export class Shadows {
  readonly #raster = new Raster(SHADOW_SIZE, SHADOW_SIZE);
  readonly #scale: number;
  readonly #start: Point;

  constructor(triangles: readonly Triangle[], centre: Point, span: number) {
    const scale = SHADOW_SIZE / span;
    const start: Point = [
      dot(centre, SUN_RIGHT) - span / 2,
      dot(centre, SUN_UP) - span / 2,
      dot(centre, SUN),
    ];
    const project = (point: Point): Point => [
      (dot(point, SUN_RIGHT) - start[0]) * scale,
      (dot(point, SUN_UP) - start[1]) * scale,
      (dot(point, SUN) - start[2]) * scale,
    ];
    for (const { corners } of triangles) {
      this.#raster.fill(project(corners[0]), project(corners[1]), project(corners[2]), 0);
    }
    this.#scale = scale;
    this.#start = start;
  }

  /** How much of the sun reaches the point, from 0 to 1. */
  sunAt(x: number, y: number, z: number): number {
    const across = (along(SUN_RIGHT, x, y, z) - this.#start[0]) * this.#scale;
    const down = (along(SUN_UP, x, y, z) - this.#start[1]) * this.#scale;
    if (across < 2 || down < 2 || across > SHADOW_SIZE - 3 || down > SHADOW_SIZE - 3) {
      return 1;
    }
    const limit = (along(SUN, x, y, z) - this.#start[2]) * this.#scale + 6;
    const first = (down | 0) * SHADOW_SIZE + (across | 0);
    const above = this.#line(first, across % 1, limit);
    return above + (this.#line(first + SHADOW_SIZE, across % 1, limit) - above) * (down % 1);
  }

  #line(first: number, share: number, limit: number): number {
    const { nearness } = this.#raster;
    return (
      ((nearness[first] ?? 0) < limit ? 1 - share : 0) + ((nearness[first + 1] ?? 0) < limit ? share : 0)
    );
  }
}

export const dimmed = (colour: Colour, light: number) =>
  light > 1 ? mix(colour, 0xfffaf0, (light - 1) / 2) : mix(0x05070d, colour, light);

/** Two axes along which a point's place tells how far it lies towards the second and the third corner. */
function findAxes([a, b, c]: Triangle["corners"]): readonly [Point, Point] {
  const [first, second] = [minus(b, a), minus(c, a)];
  const normal = cross(first, second);
  const area = dot(normal, normal);
  const [u, v] = [cross(second, normal), cross(normal, first)];
  return [
    [u[0] / area, u[1] / area, u[2] / area],
    [v[0] / area, v[1] / area, v[2] / area],
  ];
}

const blend = (corners: Triangle["corners"], axis: 0 | 1 | 2, u: number, v: number) =>
  corners[0][axis] * (1 - u - v) + corners[1][axis] * u + corners[2][axis] * v;

/** The colour of a point of the triangle, seen along the ray, which is one long. */
export function shade(triangle: Triangle, x: number, y: number, z: number, ray: Point, sun: number): Colour {
  const { solid, corners, made, normals } = triangle;
  triangle.axes ??= findAxes(corners);
  const u = along(triangle.axes[0], x - corners[0][0], y - corners[0][1], z - corners[0][2]);
  const v = along(triangle.axes[1], x - corners[0][0], y - corners[0][1], z - corners[0][2]);
  const { paint, gloss } = solid;
  const colour =
    typeof paint === "number"
      ? paint
      : paint(blend(made, 0, u, v), blend(made, 1, u, v), blend(made, 2, u, v));
  if (gloss === LIT) {
    return colour;
  }
  const normalX = blend(normals, 0, u, v);
  const normalY = blend(normals, 1, u, v);
  const normalZ = blend(normals, 2, u, v);
  const towardsEye = -along(ray, normalX, normalY, normalZ);
  // Turns the normal to the eye and makes it one long.
  const scale = Math.sign(towardsEye) / Math.sqrt(normalX * normalX + normalY * normalY + normalZ * normalZ);
  const facing = towardsEye * scale;
  const sunward = along(SUN, normalX, normalY, normalZ) * scale;
  const light = 0.63 + 0.13 * normalY * scale + 0.08 * facing + 0.4 * sun * Math.max(0, sunward);
  const glint = sun * Math.max(0, 8 * (dot(ray, SUN) + 2 * facing * sunward) - 7);
  const grazing = 1 - facing;
  const sheen = ray[1] + 2 * facing * normalY * scale > 0 ? 0.1 + 0.45 * grazing * grazing * grazing : 0;
  return mix(dimmed(colour, light), 0xf2f7ff, gloss * (0.7 * glint * glint * glint + sheen));
}
