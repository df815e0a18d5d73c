import { animation, type Easing, group, inParts, moving, placing, rectangle, still } from "./shapes";

const WIDTH = 359;
const HEIGHT = 250;
const LAST_KEYFRAME = 24;
const EASING: Easing = { out: [0.65, 0], in: [0.35, 0] };

type Three<Value> = readonly [Value, Value, Value];

/** The glint that makes the silhouette visible while it passes. */
export interface Sheen {
  width: number;
  /** How far it slides. */
  travel: number;
  colours: Three<string>;
  opacities: Three<number>;
  /** Where the middle colour lies within it, at the start and at the end of a pass. */
  middle: readonly [start: number, end: number];
}

const gradientStops = ({ colours, opacities }: Sheen, middle: number) => {
  const offsets = [0, middle, 1];
  return [
    ...offsets.flatMap((offset, at) => [offset, ...inParts(colours[at] ?? colours[0])]),
    ...offsets.flatMap((offset, at) => [offset, opacities[at] ?? 0]),
  ];
};

const gradient = (sheen: Sheen) => ({
  ty: "gf",
  t: 1,
  s: still([-sheen.width / 2, 0]),
  e: still([sheen.width / 2, 0]),
  g: {
    p: 3,
    k: moving(
      { time: 0, value: gradientStops(sheen, sheen.middle[0]) },
      { time: LAST_KEYFRAME, value: gradientStops(sheen, sheen.middle[1]) },
      EASING,
    ),
  },
  o: still(100),
  r: 1,
});

interface Panel {
  background: string;
  /** Closed outlines on the panel; inner ones cut holes. */
  silhouette: object;
  sheen: Sheen;
}

/** A panel that stands in for a display ad while it loads: once a second a glint sweeps over a silhouette. */
export function createAdSlotAnimation({ background, silhouette, sheen }: Panel) {
  const start = sheen.width / 2;
  const position = moving(
    { time: 0, value: [start, HEIGHT / 2] },
    { time: LAST_KEYFRAME, value: [start + sheen.travel, HEIGHT / 2] },
    EASING,
  );
  const band = group([rectangle([0, 0], [sheen.width, HEIGHT]), gradient(sheen)], { position });
  return animation({
    name: "ad slot",
    width: WIDTH,
    height: HEIGHT,
    frameRate: 24,
    end: 24.06,
    layers: [
      { ty: 4, nm: "silhouette", td: 1, ks: placing(), shapes: [silhouette], op: 25 },
      { ty: 4, nm: "sheen", tt: 1, ks: placing(), shapes: [band], op: 25 },
      { ty: 1, nm: "background", ks: placing(), sw: WIDTH, sh: HEIGHT, sc: background, op: 25.06 },
    ],
  });
}
