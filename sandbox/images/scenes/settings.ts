/*
 * Builds the surroundings for a subject: ground, backdrop, sky and camera angles, joined into a
 * scene ready to be photographed. Outdoor and table settings turn the subject before a nearly
 * fixed camera, while rooms leave it against the wall and move the camera. Backdrops are placed
 * from the subject's bounds, so those must be taken after any turning. The variant chooses among
 * colours and extras, and the same inputs lead to the same choices here.
 */
import { CREAM, darker, landscape, mix, noise, OAK, phase, ridge, WALNUT, WHITE } from "./colours.ts";
import { type Bounds, boundsOf, type Scene } from "./photograph.ts";
import { at, box, type Colour, glossy, LIT, pair, row, type Thing, turned } from "./shapes.ts";
import { block, tree } from "./subjects/buildings.ts";
import { plant } from "./subjects/furniture.ts";
import { pick } from "./subjects/types.ts";

/** Puts a thing in its surroundings and the camera at a bearing. */
export type Setting = (subject: Thing, bearing: number, variant: number) => Scene;

type Ground = Scene["ground"];

const WALLS = [0xe9e4da, 0xd9dfe0, 0xe6dccb, 0xcfd6cc, 0xefece6, 0xd8cfc6, 0xc5cdd6];

/** Cards cut a photo to a wide or a tall strip; a thing that takes this much of it survives both. */
const CROPPED_FILL = 0.7;

const planks =
  (colour: Colour, width: number): Ground =>
  (x, z) => {
    // The number of the board. It shifts the noise along x, so that the grain does not run on from
    // one board to the next.
    const line = Math.floor(z / width);
    const tone =
      0.13 * noise(x / (width * 9) + noise(line) * 9, line) + 0.06 * noise(x / (width * 3), (z * 14) / width);
    return darker(colour, phase(z, width) < 0.035 ? 0.3 : tone);
  };

const tiles =
  (colour: Colour, size: number): Ground =>
  (x, z) =>
    darker(colour, phase(x, size) < 0.02 || phase(z, size) < 0.025 ? 0.2 : 0.05 * noise(x / size, z / size));

const speckled =
  (colour: Colour, grain: number, depth = 0.12): Ground =>
  (x, z) =>
    darker(colour, depth * (noise(x / grain, z / grain) + 0.5 * noise(x / grain / 7, z / grain / 5)));

const lawn = speckled(0x728c4c, 9, 0.25);
const asphalt = speckled(0x6d7074, 12);
const flagstones = tiles(0xc4bdb0, 120);

function skyOf(variant: number): Scene["sky"] {
  const [above, below] = pick(
    [
      [0x4f8fd0, 0xdcebf5],
      [0x7fa6c9, 0xf3e2cb],
      [0x93a9bd, 0xe6ebee],
    ] as const,
    variant,
  );
  return (across, up) => {
    // `up` is the height of a ray of length 1. The lowest band is near hills, the next distant
    // ones, and above them the gradient's share reaches 1 at about 0.28.
    if (up < 0.02 + 0.009 * ridge(across * 11 + variant)) {
      return 0x7d927f;
    }
    return up < 0.05 + 0.02 * ridge(across * 6 + variant)
      ? mix(0x8a9db3, below, 0.35)
      : mix(below, above, up * 3.6);
  };
}

const spanOf = ({ low, high }: Bounds) => Math.max(high[0] - low[0], high[1] - low[1], high[2] - low[2]);
/**
 * The box is moved back by half its thickness, so its front face lies exactly at z. A quarter of
 * it is below the ground: size 1600 spans from -400 to 1200.
 */
const wallAt = (z: number, size: number, paint: Parameters<typeof box>[1]) =>
  at([0, -size / 4, z - size / 200], box([size * 3, size, size / 100], paint));

/** The thing is turned, and the camera stays before its backdrop. */
const turning =
  (
    elevation: number,
    surround: (bounds: Bounds, variant: number) => Pick<Scene, "backdrop" | "ground">,
    fill = 0.84,
  ): Setting =>
  (thing, bearing, variant) => {
    // Runs from -12 to 12 degrees in steps of 6. Camera and subject shift by it together, so the
    // subject is seen from the asked bearing while the backdrop slides: for bearing 40 and variant
    // 3, the thing turns 34 and the camera stands at 6.
    const aside = (variant % 5) * 6 - 12;
    const subject = turned(bearing - aside, thing);
    return {
      subject,
      ...surround(boundsOf(subject), variant),
      sky: skyOf(variant),
      bearing: aside,
      elevation: elevation + (variant % 3) * 2,
      fill,
    };
  };

export const onTable = turning(
  20,
  (bounds, variant) => {
    // Patterns and the wall are scaled by the subject's size, so that a cup and a lamp get a table
    // that looks equally near.
    const span = spanOf(bounds);
    const tops = [
      planks(OAK, span / 2),
      speckled(0xe8e6e1, span / 90, 0.04),
      planks(WALNUT, span / 2),
      speckled(0x8d9094, span / 120),
      planks(0xd9c3a0, span / 2),
      speckled(0xc9bba6, span / 150),
    ];
    return {
      ground: pick(tops, variant),
      backdrop: wallAt(bounds.low[2] - span * 0.6, span * 6, pick(WALLS, variant)),
    };
  },
  CROPPED_FILL,
);

const avenue = (z: number, step: number, height: number, variant: number, count = 5) =>
  at(
    [0, 0, z],
    row(count, step, (index) =>
      at(
        [step * 0.5 * noise(index, variant), 0, 0],
        tree(height * (0.8 + 0.4 * noise(variant, index)), variant + index),
      ),
    ),
  );

export const inStreet = turning(7, (bounds, variant) => {
  // The kerb is 160 behind the subject, which therefore stands on the road. Behind it come 260 of
  // pavement, then lawn.
  const kerb = bounds.low[2] - 160;
  const [road, pavement] = [speckled(pick([0x6d7074, 0x8a8b8a, 0x5d6065], variant), 3), tiles(0xc4bdb0, 60)];
  const houses = at(
    [0, 0, kerb - 1500],
    row(5, 1300, (index) => block([1200, 2 + ((index + variant) % 3), 600], pick(WALLS, index + variant))),
  );
  return {
    ground: (x, z) => (z > kerb ? road(x, z) : z > kerb - 260 ? pavement(x, z) : lawn(x, z)),
    backdrop: [
      box([9000, 12, 16], 0xd6d2c8, [0, 0, kerb]),
      variant % 3 ? avenue(kerb - 700, 560, 430, variant) : [],
      variant % 2 ? houses : [],
    ],
  };
});

export const inTown = turning(5, (bounds, variant) => ({
  // The subject stands on flagstones; the asphalt starts 160 in front of it.
  ground: (x, z) => (z > bounds.high[2] + 160 ? asphalt : flagstones)(x, z),
  backdrop: pair(
    at([bounds.high[0] + 260, 0, bounds.high[2] - 300], tree(620, variant)),
    at([bounds.high[0] + 1500, 0, -1500], block([1500, 3 + (variant % 2), 1200], pick(WALLS, variant))),
  ),
}));

export const inOpenAir = turning(9, (bounds, variant) => {
  const span = spanOf(bounds);
  return {
    ground: speckled(pick([0x7a9650, 0x8a9a58, 0x6c8c4c], variant), span / 130, 0.22),
    backdrop: avenue(
      bounds.low[2] - span * 1.4,
      span * 0.9,
      Math.max(span * 0.45, Math.min(span * 1.3, 420)),
      variant,
    ),
  };
});

export const atSea = turning(8, (bounds) => ({
  ground: (x, z) =>
    mix(
      0x1f6690,
      0x8cc3d6,
      0.5 * noise(x / (spanOf(bounds) / 14) + Math.sin(z), z / (spanOf(bounds) / 70)) ** 3,
    ),
  backdrop: [],
}));

export const inYard = turning(12, (bounds, variant) => ({
  ground: speckled(0xa5a39d, 2),
  backdrop: wallAt(bounds.low[2] - 60, spanOf(bounds) * 6, (x, y) =>
    darker(
      pick(WALLS, variant),
      phase(y, 20) < 0.06 || phase(x + 20 * Math.floor(y / 20), 40) < 0.03 ? 0.22 : 0.08,
    ),
  ),
}));

/**
 * Made once and shared by the windows; the variant moves the part of it that is seen.
 */
const view = landscape(130, 4);

const window = (variant: number): Thing => [
  glossy(
    LIT,
    box(
      [130, 130, 2],
      (x, y) =>
        Math.abs(x) < 2 || Math.abs(x) > 61 || y < 4 || y > 126
          ? WHITE
          : mix(view(x + variant * 40, y), WHITE, 0.35),
      [0, 90, 0],
    ),
  ),
  pair(box([34, 225, 8], (x) => darker(CREAM, 0.1 + 0.1 * Math.sin(x)), [80, 12, 5], 4)),
];

/** Furniture stays against its wall, and the camera walks. */
const indoors =
  (fill: number): Setting =>
  (subject, bearing, variant) => {
    const { low, high } = boundsOf(subject);
    // Just behind the subject, so that the two surfaces do not coincide.
    const wall = low[2] - 2;
    const floors = [
      planks(OAK, 16),
      tiles(0xdcd6ca, 60),
      planks(0x8a6644, 16),
      tiles(0xb9b7b2, 60),
      planks(0xd2b994, 18),
    ];
    const backdrop = [
      wallAt(wall, 1600, pick(WALLS, variant)),
      box([4000, 9, 2], WHITE, [0, 0, wall]),
      at([high[0] + 125, 0, wall], window(variant)),
      variant % 2 && fill < 1 ? at([low[0] - 50, 0, wall + 30], plant(120)) : [],
    ];
    return {
      subject,
      backdrop,
      ground: pick(floors, variant),
      sky: () => WHITE,
      bearing: 40 * Math.sin((bearing * Math.PI) / 180),
      elevation: high[1] < 20 ? 32 : low[1] > 60 ? 2 : 12,
      fill,
    };
  };

export const inRoom = indoors(CROPPED_FILL);
/**
 * A fill above 1 also leaves out the plant, and the subject runs slightly over the edges.
 */
export const asRoom = indoors(1.02);
