/** The parts of animation documents in the Lottie format, as far as the app's own animations need them. */

export type Point = readonly [x: number, y: number];
type Value = number | readonly number[];

export const still = <Still>(value: Still) => ({ a: 0, k: value });

interface Keyframe {
  time: number;
  value: Value;
}
export interface Easing {
  out: Point;
  in: Point;
}

const asList = (value: Value) => (typeof value === "number" ? [value] : value);

export function moving(from: Keyframe, to: Keyframe, easing: Easing) {
  const start = {
    t: from.time,
    s: asList(from.value),
    o: { x: easing.out[0], y: easing.out[1] },
    i: { x: easing.in[0], y: easing.in[1] },
  };
  return { a: 1, k: [start, { t: to.time, s: asList(to.value) }] };
}
export type Property = ReturnType<typeof still<Value>> | ReturnType<typeof moving>;

const ORIGIN: Point = [0, 0];

interface Placing {
  position?: Property;
  scale?: number;
  opacity?: Property;
}

export const placing = ({ position = still(ORIGIN), scale = 100, opacity = still(100) }: Placing = {}) => ({
  a: still(ORIGIN),
  p: position,
  s: still([scale, scale]),
  r: still(0),
  o: opacity,
});

/** The shapes of a group lie in the order in which they are drawn upon each other: the first on top. */
export const group = (shapes: readonly object[], at?: Placing) => ({
  ty: "gr",
  it: [...shapes, { ty: "tr", ...placing(at), sk: still(0), sa: still(0) }],
});

export const ellipse = (centre: Point, size: Point) => ({ ty: "el", d: 1, p: still(centre), s: still(size) });
export const rectangle = (centre: Point, size: Point) => ({
  ty: "rc",
  d: 1,
  p: still(centre),
  s: still(size),
  r: still(0),
});

const FILL_RULES = { nonZero: 1, evenOdd: 2 } as const;

export const inParts = (colour: string): [number, number, number] => {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map(
    (at) => Number.parseInt(colour.slice(at, at + 2), 16) / 255,
  );
  return [red, green, blue];
};

export const fill = (colour: string, rule: keyof typeof FILL_RULES = "nonZero") => ({
  ty: "fl",
  c: still([...inParts(colour), 1]),
  o: still(100),
  r: FILL_RULES[rule],
});

/** A closed outline from the text of an SVG path made of absolute curves: "M0 0C1 2 3 4 5 6Z". */
export function outline(path: string) {
  const numbers = (path.match(/-?[\d.]+/g) ?? []).map(Number);
  const points = Array.from(
    { length: numbers.length / 2 },
    (_, at): Point => [numbers[at * 2] ?? 0, numbers[at * 2 + 1] ?? 0],
  );
  // A start, then for each curve two control points and an end; the last end is the start again.
  const corners = points.filter((_, at) => at % 3 === 0).slice(0, -1);
  const relative = (from: Point, to: Point | undefined) => (to ? [to[0] - from[0], to[1] - from[1]] : [0, 0]);
  const before = (corner: number) => points[corner === 0 ? points.length - 2 : corner * 3 - 1];
  return {
    ty: "sh",
    ks: still({
      c: true,
      v: corners,
      o: corners.map((corner, at) => relative(corner, points[at * 3 + 1])),
      i: corners.map((corner, at) => relative(corner, before(at))),
    }),
  };
}

interface Canvas {
  name: string;
  width: number;
  height: number;
  frameRate: number;
  end: number;
  layers: readonly object[];
}

export const animation = ({ name, width, height, frameRate, end, layers }: Canvas) => ({
  v: "5.7.0",
  nm: name,
  fr: frameRate,
  ip: 0,
  op: end,
  w: width,
  h: height,
  ddd: 0,
  assets: [],
  layers: layers.map((layer, at) => ({ ind: at + 1, ip: 0, st: 0, sr: 1, bm: 0, ddd: 0, ...layer })),
});
