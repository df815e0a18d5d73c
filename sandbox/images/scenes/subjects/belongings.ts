/*
 * Models clothes, instruments, jewellery and other personal things as lists of coloured solids,
 * chosen by name from one table of larger pieces and one of smaller ones. Clothes are built as
 * smooth hulls through a few cross sections, and dresses and jackets bring along the stand they
 * hang on. Much of the detail, such as pleats, lapels, piano keys and water weed, is not geometry
 * at all but a paint function that picks a colour from the position on the surface. Those
 * functions depend on the axis order and origin of the solid they cover, so shape and paint have
 * to be changed together.
 */
import {
  BLACK,
  BLUE,
  BRASS,
  CASINGS,
  CHARCOAL,
  CREAM,
  courses,
  darker,
  foliage,
  GREEN,
  GREY,
  LEATHER,
  mix,
  NAVY,
  noise,
  OAK,
  phase,
  RED,
  STEEL,
  seams,
  WALNUT,
  WHITE,
  wood,
  YELLOW,
} from "../colours.ts";
import {
  at,
  ball,
  bothSides,
  box,
  type Colour,
  cylinder,
  disc,
  glossy,
  hull,
  LIT,
  lathe,
  leaning,
  type Paint,
  pair,
  ring,
  rod,
  row,
  type Section,
  slab,
  type Thing,
  tablet,
  tilted,
  times,
  turned,
} from "../shapes.ts";
import { dial } from "./electronics.ts";
import { pick, type Subjects } from "./types.ts";

/** A tailor's dummy on its stand; clothes are drawn over it. */
const dummy: Thing = [
  cylinder(17, 2, WALNUT),
  rod(1.5, WALNUT, [0, 0, 0], [0, 150, 0]),
  cylinder(5, 12, CREAM, [0, 142, 0]),
];

/** Heights with their half widths, from the hem up. */
const garment = (outline: readonly (readonly [number, number])[], paint: Paint, thickness = 0.62): Thing =>
  leaning(
    90,
    hull(
      outline.map(([y, half]): Section => [y, -half, half, half * thickness]),
      paint,
      2.3,
    ),
  );

/**
 * Height comes first here because garment builds its hull lying along the first axis and leans it
 * upright afterwards. The shade swings between 0 and 0.2, and folds widen towards the hem: one
 * takes about 2.2 units at y = 100 and 6.3 at y = 10. Above 105 the bodice is plain, which also
 * keeps 150 - y at 45 or more, far from a division by zero.
 */
const pleats =
  (colour: Colour): Paint =>
  (y, x) =>
    darker(colour, y < 105 ? 0.1 + 0.1 * Math.sin((x * 140) / (150 - y)) : 0);

/**
 * Hem and width set just the lowest section; waist, chest and neck are fixed to suit the dummy.
 * The hem must stay below 96, the next section, or the outline would no longer rise. A thickness
 * of 0.75 makes the skirt rounder than the default.
 */
const dress = (colour: Colour, hem: number, width: number) => [
  dummy,
  garment(
    [
      [hem, width],
      [96, 19],
      [110, 13],
      [128, 17.5],
      [141, 17],
      [145, 6],
    ],
    pleats(colour),
    0.75,
  ),
];

/**
 * A lower hem value means a longer garment: 98 for the summer set, 48 for the coat. The sleeves do
 * not follow it and end at y = 84.
 */
function jacket(colour: Colour, hem: number, beneath: Colour): Thing {
  // Takes height, then sideways position, then depth, for the same reason as pleats.
  const paint: Paint = (y, x, z) => {
    // Measures how far a point lies inside the V of the neckline, which starts at y = 112 and is 4
    // wide on either side at y = 130. The back gets -9, low enough to fail both tests below.
    const opening = z > 0 ? (y - 112) / 4.5 - Math.abs(x) : -9;
    // The order matters: inside the V the garment beneath wins, even over the dark centre line.
    // Just outside it a band 0.7 wide becomes the lapel edge. At y = 130, x = 4.5 gives 4 - 4.5 =
    // -0.5, so that point is dark.
    return opening > 0
      ? beneath
      : opening > -0.7 || (z > 0 && Math.abs(x) < 0.3)
        ? darker(colour, 0.5)
        : colour;
  };
  return [
    dummy,
    garment(
      [
        [hem, 21],
        [108, 18],
        [130, 20],
        [141, 22],
        [146, 6],
      ],
      paint,
    ),
    pair(rod([6.5, 4.6], colour, [20, 137, 0], [27, 110, 0], [28, 84, 3])),
  ];
}

/**
 * Brings no dummy, because the outfits combine it with a jacket that already has one. The legs
 * start at y = 92, inside the hip piece that runs from 88 to 104, so the join is hidden.
 */
const trousers = (colour: Colour) => [
  garment(
    [
      [88, 18],
      [104, 16],
    ],
    colour,
  ),
  pair(rod([9.5, 6], colour, [8.5, 92, 0], [10, 52, 1], [11, 12, 0])),
];

/**
 * Colours run from the bottom of the pile upwards. Layers are 3.8 thick but 3.4 apart, so they
 * press into each other by 0.4 and leave no slits.
 */
const folded = (colours: readonly Colour[]): Thing =>
  colours.map((colour, layer) =>
    at([noise(layer) * 2, layer * 3.4, 0], box([28, 3.8, 34], colour, [0, 0, 0], 1.9)),
  );

/**
 * Anything passed as more is placed in the coordinates of a single shoe, with the heel towards
 * negative x, and then appears on both. Boots use this for shaft and lining.
 */
function shoes(paint: Paint, sole: Colour, more: Thing = []): Thing {
  // Each section holds the position along the shoe, the lower and upper edge, and half the width.
  // The upper edge falls from 9.5 near the heel to 3.8 at the toe, and the flat black ball at x =
  // -7 stands for the opening.
  const shoe = [
    hull(
      [
        [-13, 1, 9, 2.5],
        [-10, 1, 9.5, 4],
        [-2, 1, 9, 4.4],
        [7, 1, 5.5, 4.8],
        [13, 1, 3.8, 2.6],
      ],
      paint,
      3,
    ),
    box([28, 2, 9.6], sole, [0, 0, 0], 1),
    ball([4.5, 0.8, 2.7], BLACK, [-7, 9, 0]),
    more,
  ];
  // The second shoe is the same object set 12 back; with soles 9.6 wide that leaves 2.4 between
  // them.
  return [shoe, at([-6, 0, -12], shoe)];
}

/**
 * The bead is made at the origin, pushed out by the radius and then turned about the centre, in
 * that order; turning first would leave the beads stacked in one spot.
 */
const loop = (radius: number, bead: (index: number) => Thing, count: number) =>
  times(count, (index) => turned((360 * index) / count, at([radius, 0.5, 0], bead(index))));

/**
 * Height is taken from noise of the colour, not of the index, so volumes, where all books share a
 * colour, feeds in the same value throughout and forms an even set. The gold bands need z > 7,
 * close to the front at 8, which keeps them on the spine.
 */
const books = (count: number, colourOf: (index: number) => Colour): Thing =>
  row(count, 3.7, (index) =>
    box(
      [3.5, 22 + 3 * noise(colourOf(index)), 16],
      (_x, y, z) =>
        z > 7 && [4, 15, 17].some((band) => Math.abs(y - band) < 0.35) ? BRASS : colourOf(index),
      [0, 0, 0],
      0.5,
    ),
  );

/**
 * The caller gives z, which has to lie in front of the neck: the guitar's fingerboard reaches z =
 * 5 and its strings run at 5.3.
 */
const strings = (from: number, to: number, z: number) =>
  row(4, 1, () => rod(0.1, STEEL, [0, from, z], [0, to, z]));

export const DRESSING_ROOM: Subjects = {
  "evening-dress": () => dress(0x14694d, 14, 30),
  "wedding-dress": () => dress(0xfbf9f4, 2, 52),
  "summer-set": (look) => [
    jacket(look.colour([CREAM, 0xbfd0d8, 0xd9b8a8]), 98, WHITE),
    trousers(look.colour([CREAM, 0xbfd0d8, 0xd9b8a8])),
  ],
  coat: (look) => jacket(look.colour([0xb08a5a, CHARCOAL, 0x7a3038]), 48, CREAM),
  // The tie narrows from radius 1.6 at y = 120 to 1 at the collar. The jacket's V is about 1.78
  // wide on either side at y = 120, so the tie just fits inside it.
  suit: () => [jacket(NAVY, 84, WHITE), trousers(NAVY), rod([1, 1.6], RED, [0, 141, 11.5], [0, 120, 12.6])],
  "leather-jacket": (look) => glossy(0.6, jacket(look.colour([BLACK, WALNUT]), 92, GREY)),
  "school-uniform": () => [jacket(NAVY, 92, WHITE), trousers(GREY)],
  jeans: () => trousers(0x3b5a85),
  // The case is raised by 5 to make room for wheels of radius 2.5. The handle is drawn to x = 0 so
  // that it meets its partner in the middle.
  suitcase: (look) => [
    glossy(0.7, box([38, 54, 22], seams(look.colour(CASINGS), 5, 0.14), [0, 5, 0], 4)),
    pair(bothSides(ball(2.5, BLACK, [14, 2.5, 7])), rod(0.8, STEEL, [8, 58, -7], [8, 88, -7], [0, 88, -7])),
  ],
  // The soundboard is a thin ball set forward so that its face, at z = 10.5, stands half a unit in
  // front of the bowl. The sound hole is painted on it, 5 above the ball's own centre. Everything
  // sits inside one tilt, so the strings stay parallel to the neck.
  oud: () =>
    tilted(
      -10,
      ball([18, 25, 12], seams(WALNUT, 4, 0.2), [0, 25, -2]),
      ball([17.6, 24.6, 1.5], (x, y) => (Math.hypot(x, y - 5) < 5 ? WALNUT : 0xe0c08a), [0, 25, 9]),
      box([5, 26, 3], BLACK, [0, 46, 9]),
      rod(2.2, WALNUT, [0, 72, 9], [0, 79, -4]),
      box([12, 2, 2], WALNUT, [0, 10, 10]),
      strings(11, 72, 11),
    ),
  // The body is two overlapping discs, one reaching up to y = 32 and the other down to 22, which
  // produces the waist.
  guitar: (look) =>
    tilted(
      -10,
      glossy(
        1,
        disc(16, 4, look.colour([RED, BLACK, BLUE]), [0, 16, 0]),
        disc(12, 4, look.colour([RED, BLACK, BLUE]), [0, 34, 0]),
      ),
      tablet([15, 24, 0.4], WHITE, [2, 14, 4], 6),
      box([5, 50, 2], courses(WALNUT, 4, 0.08), [0, 36, 4]),
      tablet([7, 16, 2], OAK, [1, 85, 3.5], 3),
      strings(10, 88, 5.3),
    ),
  // White keys are 2.35 wide and seven of them make the 16.45 octave. Black keys cover half of a
  // key's width at the back, except at positions 2 and 6 of the seven. At x = 5.2 the octave phase
  // is about 0.316, times 7 is 2.2, so position 2 stays without one.
  piano: () => [
    box([134, 12, 32], BLACK, [0, 68, 0], 1),
    pair(box([3, 68, 30], BLACK, [64, 0, 0])),
    box(
      [124, 1.5, 15],
      (x, _y, z) =>
        z < 2 && phase(x, 2.35) < 0.5 && ![2, 6].includes(Math.floor(phase(x, 16.45) * 7))
          ? BLACK
          : phase(x, 2.35) < 0.1
            ? GREY
            : WHITE,
      [0, 80, 8],
    ),
    at([0, 80, -10], tilted(-15, box([56, 22, 1], CHARCOAL))),
  ],
};

export const SIDEBOARD: Subjects = {
  // The variant shifts where the run of colours starts. Five layers from a list of six give no
  // repeat within a pile, provided pick wraps round at the end.
  shirts: ({ variant }) =>
    folded(times(5, (layer) => pick([WHITE, 0xa9c3de, NAVY, GREY, 0xd9b8b8, CREAM], layer + variant))),
  "baby-clothes": ({ variant }) =>
    row(2, 31, (pile) =>
      folded(times(4, (layer) => pick([WHITE, 0xbfd9e6, 0xf0cfd2, 0xefe3b0], layer + pile + variant))),
    ),
  // x + y / 2 is a slanted coordinate, so the grey laces lean with the front of the shoe. They
  // appear where it lies between -1.6 and 5.6, half of each 2.4 step: x = 0, y = 5 gives 2.5,
  // which is grey.
  sneakers: (look) =>
    shoes(
      (x, y) =>
        Math.abs(x + y / 2 - 2) < 3.6 && phase(x + y / 2, 2.4) < 0.5 ? GREY : look.colour([WHITE, BLACK]),
      0xa9763f,
    ),
  boots: (look) =>
    shoes(look.colour([0xb97a8a, LEATHER]), BLACK, [
      cylinder(4.6, 16, look.colour([0xb97a8a, LEATHER]), [-7, 4, 0]),
      cylinder(5.3, 4, CREAM, [-7, 19, 0]),
    ]),
  // Does not use shoes, whose sole is flat: here the lower edge drops from 9 at the back to 0
  // under the ball of the foot. The thin heel ends at y = 10, inside the hull, so no gap opens.
  heels: () =>
    times(2, (shoe) =>
      at(
        [shoe * -5, 0, shoe * -10],
        hull(
          [
            [-10, 9, 15, 2],
            [-6, 7.5, 12, 3],
            [2, 0.6, 4.5, 3.6],
            [8, 0, 3.4, 3.4],
            [13, 0, 1, 0.5],
          ],
          RED,
          3,
        ),
        rod([0.4, 1.4], RED, [-9, 0, 0], [-8.6, 10, 0]),
      ),
    ),
  handbag: (look) => [
    glossy(
      0.4,
      box([32, 22, 13], courses(look.colour([LEATHER, BLACK, 0x7a3038, CREAM]), 13, 0.03), [0, 0, 0], 3),
    ),
    bothSides(ring(9, 0.6, WALNUT, [0, 22, 3])),
    box([4, 3, 1], BRASS, [0, 11, 6.5]),
  ],
  // 56 beads on a circle of radius 8 lie about 0.9 apart, which equals their diameter, so they
  // just touch. A new radius needs a new count.
  necklace: () => [
    cylinder(12, 0.3, NAVY, [0, 0, 0], 36),
    glossy(
      1,
      loop(8, () => ball(0.45, BRASS), 56),
      ball([1.2, 0.5, 1.7], BRASS, [0, 0.7, 9.8]),
    ),
  ],
  // 21 is a multiple of 3, so the one-in-three coloured bead keeps its rhythm where the loop
  // closes.
  bracelet: () =>
    glossy(
      1,
      loop(3.4, (index) => ball(0.55, index % 3 ? STEEL : 0x3bb0b0), 21),
    ),
  // The band, centred at 2.6 with radius 1, sinks a little into the cushion, whose top is at 2,
  // and its upper edge at 3.6 is where the stone's profile begins.
  ring: () => [
    box([5, 2, 5], NAVY, [0, 0, 0], 0.5),
    box([5, 4.6, 1], NAVY, [0, 1.6, -2.6], 0.5),
    glossy(
      1,
      ring(1, 0.13, BRASS, [0, 2.6, 0]),
      lathe([0, 3.6, 0.5, 4.1, 0.5, 4.1, 0.3, 4.3, 0, 4.3], 0xe4f2fb, [0, 0, 0], 8),
    ),
  ],
  "hair-styler": () => [
    box([36, 1.5, 22], LEATHER, [0, 0, 0], 0.7),
    rod(2, GREY, [-15, 3.5, 6], [3, 3.5, 6]),
    rod(1.6, 0xb8693c, [3, 3.5, 6], [15, 3.5, 6]),
    row(4, 7, () => cylinder(2, 11, courses(CHARCOAL, 1, 0.4), [0, 1.5, -5])),
  ],
  perfume: (look) => [
    glossy(
      1,
      box([7, 9, 3.4], look.colour([0xd9a653, 0xd9a0a8, 0x52739a]), [0, 0, 0], 0.8),
      cylinder(1.4, 3, BRASS, [0, 9, 0]),
    ),
    box([3.6, 2.6, 0.1], WHITE, [0, 3, 1.7]),
    box([8, 13.5, 4.6], look.colour([BLACK, WHITE, NAVY]), [9.5, 0, -3]),
  ],
  "make-up": () => [
    box([18, 1.4, 11], BLACK),
    row(5, 3.3, (shade) => bothSides(cylinder(1.3, 0.2, mix(0xe6bfa0, 0x7a3a3a, shade / 4), [0, 1.4, 2.4]))),
    at(
      [14, 0, 0],
      row(3, 3, (shade) => [cylinder(1, 4, BRASS), cylinder(0.7, 6.5, mix(RED, 0xd98a94, shade / 2))]),
    ),
    box([26, 13, 9], 0xc99a9a, [4, 0, -13], 3),
  ],
  // The height term is repeated so that the flame follows its candle: indexes 0, 1 and 2 add 0, 5
  // and 1, giving candles 8, 13 and 9 high with flames starting 0.3 above them.
  candles: () =>
    row(3, 10, (index) => [
      cylinder(4, 8 + ((index * 5) % 9), pick([CREAM, WHITE, 0xc99a7a], index)),
      glossy(LIT, ball([0.5, 1.3, 0.5], 0xffc44d, [0, 9.6 + ((index * 5) % 9), 0])),
    ]),
  // Comparing the two half-tests with === produces a chequer: white where the angle and height are
  // in the same half of their steps, navy where they differ.
  darbuka: () =>
    glossy(
      0.7,
      lathe([0, 0, 9, 0, 6, 20, 13, 32, 14.5, 42, 14, 43, 0, 43], (x, y, z) =>
        y > 42.5 ? CREAM : phase(Math.atan2(z, x), 0.4) < 0.5 === phase(y, 5) < 0.5 ? WHITE : NAVY,
      ),
    ),
  // Steps of 3 through seven colours visit all seven before repeating, so neighbours always
  // differ.
  books: ({ variant }) =>
    books(9, (index) => pick([RED, NAVY, GREEN, CREAM, LEATHER, CHARCOAL, YELLOW], index * 3 + variant)),
  volumes: (look) => books(12, () => look.colour([0x6a2228, NAVY, GREEN])),
  // Each note is centred 5 from the turning point, so angles from -35 to 35 spread them like a
  // fan. They rise by 0.06 for a thickness of 0.05, which stops them cutting through one another.
  banknotes: () =>
    times(6, (note) =>
      turned(
        note * 14 - 35,
        box(
          [15, 0.05, 7],
          (x, _y, z) =>
            darker(
              pick([0xb9c9a8, 0xd9b8a0, 0xa9bcd0], note),
              Math.abs(x) > 6.7 || Math.abs(z) > 2.8 ? 0 : Math.hypot(x - 3, z) < 2 ? 0.45 : 0.2,
            ),
          [5, note * 0.06, 0],
        ),
      ),
    ),
  "stamp-album": () => [
    box([46, 1, 30], 0x6a2228),
    pair(
      box(
        [21.5, 1, 28],
        (x, _y, z) =>
          phase(x, 4.3) > 0.25 && phase(z, 5.6) > 0.25
            ? mix(pick([RED, BLUE, GREEN, YELLOW], Math.floor(9 * noise(x / 4.3, z / 5.6))), CREAM, 0.4)
            : BLACK,
        [11, 1, 0],
      ),
    ),
  ],
  clock: () => [
    box([30, 62, 13], wood(WALNUT), [0, 0, 0], 1),
    slab([-18, 62, 18, 62, 0, 72], 15, WALNUT),
    at([0, 45, 4], dial(12, BRASS, CREAM)),
    box([18, 24, 1], BLACK, [0, 5, 6.5]),
    rod(0.4, BRASS, [0, 28, 7.4], [2, 12, 7.4]),
    disc(3.4, 1, BRASS, [2, 11, 7]),
  ],
  "teddy-bear": () => {
    const fur = foliage(0xc09560, 0.4);
    return [
      ball([15, 18, 13], fur, [0, 18, 0]),
      ball(12, fur, [0, 43, 2]),
      ball([5, 4, 4], CREAM, [0, 40, 12]),
      ball(1.5, BLACK, [0, 41.5, 16]),
      pair(
        ball(4.5, fur, [9, 53, 1]),
        ball(1.1, BLACK, [4.4, 46, 12.6]),
        ball([5, 11, 5], fur, [16, 23, 5]),
        ball([6, 6, 13], fur, [10, 6, 14]),
      ),
    ];
  },
  // The tank is a solid block with its contents painted on: sand below 6, then weed, then water
  // that lightens upwards. Cubing the noise keeps most weed low, with 42 as the limit if noise
  // stays within 0 and 1. Because the block is solid, the fish are placed at z = 20.4, just
  // outside its front at 20.
  aquarium: () => [
    box([102, 4, 42], BLACK),
    box([102, 4, 42], BLACK, [0, 52, 0]),
    glossy(
      LIT,
      box(
        [100, 48, 40],
        (x, y) =>
          y < 6
            ? darker(CREAM, 0.4 * noise(x, y))
            : y < 8 + 34 * noise(x / 2.5) ** 3
              ? 0x2f7a45
              : mix(0x1d6f8a, 0x7fd0dc, y / 48),
        [0, 4, 0],
      ),
    ),
    times(7, (fish) =>
      at(
        [84 * noise(fish, 5) - 42, 18 + 28 * noise(fish, 9), 20.4],
        ball([3.6, 2, 0.5], pick([0xf08a2c, YELLOW, RED], fish)),
        slab([-3, 0, -6, 2, -6, -2], 0.4, 0xf08a2c),
      ),
    ),
  ],
};
