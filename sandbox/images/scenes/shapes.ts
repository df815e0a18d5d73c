/** Solids to build things of. Sizes are centimetres; y points up, and a thing's front looks along z. */

export type Point = readonly [x: number, y: number, z: number];
/** 0xRRGGBB. */
export type Colour = number;
/** A colour, or the colour at each point of the solid as it stood before it was moved. */
export type Paint = Colour | ((x: number, y: number, z: number) => Colour);

export interface Solid {
  points: readonly Point[];
  /** The points before any move, for the paint. */
  made: readonly Point[];
  /** Three indexes of points for each triangle. */
  triangles: readonly number[];
  paint: Paint;
  /** From 0 for cloth to 1 for lacquer; LIT for what shines by itself. */
  gloss: number;
}

export type Thing = Solid | readonly Thing[];

export const LIT = -1;
const ORIGIN: Point = [0, 0, 0];
const ROUND = 20;

export const solidsOf = (thing: Thing): Solid[] => ("points" in thing ? [thing] : thing.flatMap(solidsOf));

export const times = <Item>(count: number, make: (index: number) => Item): Item[] =>
  Array.from({ length: count }, (_, index) => make(index));

const reshape = (thing: Thing, change: (point: Point) => Point): Solid[] =>
  solidsOf(thing).map((solid) => ({ ...solid, points: solid.points.map(change) }));

export const at = ([dx, dy, dz]: Point, ...thing: Thing[]) =>
  reshape(thing, ([x, y, z]) => [x + dx, y + dy, z + dz]);

export const scaled = (factor: number, ...thing: Thing[]) =>
  reshape(thing, ([x, y, z]) => [x * factor, y * factor, z * factor]);

export const glossy = (gloss: number, ...thing: Thing[]) =>
  solidsOf(thing).map((solid) => ({ ...solid, gloss }));

function rotate(a: number, b: number, degrees: number): [number, number] {
  const [sine, cosine] = [Math.sin((degrees * Math.PI) / 180), Math.cos((degrees * Math.PI) / 180)];
  return [a * cosine - b * sine, a * sine + b * cosine];
}

/** Around the upright axis. */
export const turned = (degrees: number, ...thing: Thing[]) =>
  reshape(thing, ([x, y, z]) => {
    const [a, b] = rotate(x, z, degrees);
    return [a, y, b];
  });

/** Its top towards the viewer. */
export const tilted = (degrees: number, ...thing: Thing[]) =>
  reshape(thing, ([x, y, z]) => [x, ...rotate(y, z, degrees)]);

/** Its top to the left. */
export const leaning = (degrees: number, ...thing: Thing[]) =>
  reshape(thing, ([x, y, z]) => [...rotate(x, y, degrees), z]);

/** The thing and its mirror image, left and right. */
export const pair = (...thing: Thing[]): Thing => [thing, reshape(thing, ([x, y, z]) => [-x, y, z])];

/** The thing and its mirror image, front and back. */
export const bothSides = (...thing: Thing[]): Thing => [thing, reshape(thing, ([x, y, z]) => [x, y, -z])];

/** Copies side by side, around the middle. */
export const row = (count: number, step: number, make: (index: number) => Thing): Thing =>
  times(count, (index) => at([(index - (count - 1) / 2) * step, 0, 0], make(index)));

/** Copies evenly around the upright axis. */
export const around = (count: number, ...thing: Thing[]): Thing =>
  times(count, (index) => turned((360 * index) / count, thing));

/** A smooth skin over rings of equally many points. A ring given twice makes an edge. */
function skin(rings: readonly (readonly Point[])[], paint: Paint): Solid {
  const size = rings[0]?.length ?? 0;
  const triangles = times((rings.length - 1) * size, (index) => {
    const next = index - (index % size) + ((index + 1) % size);
    return [index, next, index + size, next, next + size, index + size];
  }).flat();
  const points = rings.flat();
  return { points, made: points, triangles, paint, gloss: 0.15 };
}

const circle = <Item>(count: number, make: (cosine: number, sine: number) => Item) =>
  times(count, (index) =>
    make(Math.cos((2 * Math.PI * (index + 0.5)) / count), Math.sin((2 * Math.PI * (index + 0.5)) / count)),
  );

/** Turned on a lathe: radius and height in turn, from the bottom up. */
export function lathe(outline: readonly number[], paint: Paint, place: Point = ORIGIN, sides = ROUND): Thing {
  const rings = times(outline.length / 2, (index) => {
    const [radius = 0, y = 0] = outline.slice(2 * index);
    return circle(sides, (cosine, sine): Point => [radius * cosine, y, radius * sine]);
  });
  return at(place, skin(rings, paint));
}

/** Stands on its place. */
export const cylinder = (radius: number, height: number, paint: Paint, place?: Point, sides?: number) =>
  lathe([0, 0, radius, 0, radius, 0, radius, height, radius, height, 0, height], paint, place, sides);

/** Looks along z. */
export const disc = (radius: number, depth: number, paint: Paint, place: Point = ORIGIN) =>
  at(place, tilted(90, cylinder(radius, depth, paint)));

/** Looks along z. */
export function ring(radius: number, thickness: number, paint: Paint, place: Point = ORIGIN): Thing {
  const outline = circle(8, (cosine, sine) => [radius + thickness * cosine, thickness * sine]);
  return at(place, tilted(90, lathe([...outline, ...outline.slice(0, 1)].flat(), paint, ORIGIN, 28)));
}

/** Stands on its place, its edges rounded by the radius. */
export function box([width, height, depth]: Point, paint: Paint, place: Point = ORIGIN, radius = 0): Thing {
  const round = Math.min(radius, width / 2, height / 2, depth / 2) || Math.min(width, height, depth) / 50;
  const steps = radius ? 3 : 1;
  const quarter = times(steps + 1, (step) => (step * Math.PI) / 2 / steps);
  const level = (y: number, reach: number, span = 1) =>
    [0, 1, 2, 3].flatMap((corner) =>
      quarter.map((part): Point => {
        const angle = (corner * Math.PI) / 2 + part;
        const [signX, signZ] = [corner % 3 === 0 ? span : -span, corner < 2 ? span : -span];
        return [
          signX * (width / 2 - round) + reach * Math.cos(angle),
          y,
          signZ * (depth / 2 - round) + reach * Math.sin(angle),
        ];
      }),
    );
  const rings = [
    level(0, 0, 0),
    ...quarter.map((angle) => level(round - round * Math.cos(angle), round * Math.sin(angle))),
    ...quarter.map((angle) => level(height - round + round * Math.sin(angle), round * Math.cos(angle))),
    level(height, 0, 0),
  ];
  return at(place, skin(rings, paint));
}

/** A flat piece with rounded corners that looks along z, such as a phone. */
export function tablet(
  [width, height, depth]: Point,
  paint: Paint,
  place: Point = ORIGIN,
  radius = 1,
): Thing {
  const outline = circle(24, (cosine, sine) => [
    Math.sign(cosine) * (width / 2 - radius) + radius * cosine,
    height / 2 + Math.sign(sine) * (height / 2 - radius) + radius * sine,
  ]);
  return slab(outline.flat(), depth, paint, place);
}

/** An outline of x and y in turn, as thick as the depth. Every corner must be in sight of its middle. */
export function slab(outline: readonly number[], depth: number, paint: Paint, place: Point = ORIGIN): Thing {
  const corners = times(
    outline.length / 2,
    (index) => [outline[2 * index] ?? 0, outline[2 * index + 1] ?? 0] as const,
  );
  const middle = (axis: 0 | 1) => corners.reduce((sum, corner) => sum + corner[axis], 0) / corners.length;
  const edge = (z: number) => corners.flatMap(([x, y]) => times(2, (): Point => [x, y, z]));
  const centre = (z: number) => edge(z).map((): Point => [middle(0), middle(1), z]);
  const [back, front] = [-depth / 2, depth / 2];
  return at(
    place,
    skin([centre(back), edge(back), edge(back), edge(front), edge(front), centre(front)], paint),
  );
}

/** Around its place. */
export function ball(radii: Point | number, paint: Paint, place: Point = ORIGIN): Thing {
  const [width, height, depth] = typeof radii === "number" ? [radii, radii, radii] : radii;
  const rings = times(9, (step) => {
    const [reach, y] = [Math.sin((step * Math.PI) / 8), -Math.cos((step * Math.PI) / 8)];
    return circle(14, (cosine, sine): Point => [width * reach * cosine, height * y, depth * reach * sine]);
  });
  return at(place, skin(rings, paint));
}

/** A tube from point to point, which may narrow towards its end. */
export function rod(
  radius: number | readonly [first: number, last: number],
  paint: Paint,
  ...points: Point[]
): Thing {
  const [first, last] = typeof radius === "number" ? [radius, radius] : radius;
  const radiusAt = (index: number) => first + ((last - first) * index) / (points.length - 1);
  return points.slice(1).map((to, index) => {
    const from = points[index] ?? to;
    const [x, y, z] = [to[0] - from[0], to[1] - from[1], to[2] - from[2]];
    const [length, start, end] = [Math.hypot(x, y, z), radiusAt(index), radiusAt(index + 1)];
    const upright = lathe([0, -start / 2, start, 0, end, length, 0, length + end / 2], paint, ORIGIN, 8);
    const [slope, bearing] = [Math.acos(y / length), Math.atan2(z, x)];
    return at(from, turned((bearing * 180) / Math.PI, leaning((-slope * 180) / Math.PI, upright)));
  });
}

export type Section = readonly [x: number, bottom: number, top: number, halfWidth: number];

/** A body along x through its sections; 2 makes them oval, a greater squareness boxy. */
export function hull(sections: readonly Section[], paint: Paint, squareness = 2): Solid {
  const bend = (value: number) => Math.sign(value) * Math.abs(value) ** (2 / squareness);
  const ringOf = ([x, bottom, top, halfWidth]: Section, size = 1) =>
    circle(
      24,
      (cosine, sine): Point => [
        x,
        (top + bottom + size * (top - bottom) * bend(sine)) / 2,
        size * halfWidth * bend(cosine),
      ],
    );
  const lid = (section?: Section) => (section ? [ringOf(section, 0)] : []);
  return skin(
    [...lid(sections[0]), ...sections.map((section) => ringOf(section)), ...lid(sections.at(-1))],
    paint,
  );
}

export const legs = ([width, height, depth]: Point, thickness: number, paint: Paint): Thing =>
  pair(bothSides(box([thickness, height, thickness], paint, [width / 2, 0, depth / 2])));
