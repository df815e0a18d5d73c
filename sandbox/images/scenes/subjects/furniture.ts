/*
 * Builds household and garden objects as nested lists of simple solids. Positions are [x, y, z],
 * with y counted up from the floor and z growing towards the front, so sofa backs and headboards
 * have negative z. Builders such as sofa, table and cabinet turn sizes and colours into parts, and
 * larger sets reuse them: an armchair is a sofa with one seat. ROOM and GARDEN map a subject's
 * name to a function that receives a Look, takes colours from look.colour or pick, lets variant
 * choose sizes and forms, and hands them to the builders. No state is kept between calls.
 */
import {
  BLACK,
  BLUE,
  BRASS,
  CHARCOAL,
  CLAY,
  CREAM,
  courses,
  darker,
  FABRICS,
  foliage,
  GREEN,
  GREY,
  LEAF,
  LEATHER,
  landscape,
  mix,
  NAVY,
  noise,
  OAK,
  phase,
  STEEL,
  WALNUT,
  WHITE,
  WOODS,
  wood,
  YELLOW,
} from "../colours.ts";
import {
  around,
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
  legs,
  type Paint,
  type Point,
  pair,
  ring,
  rod,
  row,
  type Section,
  scaled,
  type Thing,
  tilted,
  times,
  turned,
} from "../shapes.ts";
import { pick, type Subjects } from "./types.ts";

/**
 * The seat pitch of 68 drives the rest: three seats give a width of 204 and put the arms at x =
 * 110 on either side, where they overlap the base by 2 so that no gap shows. Cushions are 67 wide,
 * leaving a 1 unit joint between neighbours. The loose pillow is placed from the right arm inwards
 * and so follows the width.
 */
export function sofa(colour: Colour, seats = 3): Thing {
  const width = seats * 68;
  return [
    box([width, 26, 88], darker(colour, 0.1), [0, 10, 0], 5),
    box([width, 70, 18], darker(colour, 0.1), [0, 10, -38], 8),
    pair(box([20, 52, 92], colour, [width / 2 + 8, 10, 0], 9)),
    row(seats, 68, () => [
      box([67, 15, 72], colour, [0, 34, 10], 7),
      at([0, 46, -20], tilted(-10, box([66, 42, 18], colour, [0, 0, 0], 9))),
    ]),
    at([width / 2 - 26, 48, -4], tilted(-20, box([38, 34, 12], CREAM, [0, 0, 0], 6))),
    legs([width, 10, 70], 5, WALNUT),
  ];
}

/**
 * Four seats make the sofa 272 wide, so x = -102 is the middle of the leftmost seat. The added
 * block ends at y = 49, level with the seat cushions (34 + 15), and starts at z = 42, just inside
 * the base's front at 44.
 */
export const cornerSofa = (colour: Colour): Thing => [
  sofa(colour, 4),
  box([70, 39, 80], colour, [-102, 10, 82], 8),
];

/**
 * Size is the outer size, height included: the 4 thick top ends exactly at size[1] and the legs
 * stop beneath it. The legs stand on a footprint 14 smaller both ways, so a size near 14 leaves
 * them no spread.
 */
export const table = (size: Point, colour: Colour): Thing => [
  box([size[0], 4, size[2]], wood(colour), [0, size[1] - 4, 0], 1),
  legs([size[0] - 14, size[1] - 4, size[2] - 14], 5, darker(colour)),
];

const chair = (colour: Colour, cloth: Colour): Thing => [
  legs([36, 42, 36], 4, colour),
  box([44, 7, 44], cloth, [0, 42, 0], 3),
  box([42, 46, 5], cloth, [0, 47, -20], 2.5),
];

/**
 * One row of four chairs is built behind the table and bothSides mirrors it to the front, which
 * also makes the chairs there face inwards. At 53 apart the 44 wide chairs span 203, inside the
 * 220 of the table top.
 */
export const diningSet = (colour: Colour, cloth: Colour): Thing => [
  table([220, 76, 95], colour),
  bothSides(
    at(
      [0, 0, -58],
      row(4, 53, () => chair(colour, cloth)),
    ),
  ),
];

/**
 * The layers overlap on purpose: the frame ends at 32 and the mattress starts at 30, while the
 * cover starts lower, at 24, and is 12 wider, so it hangs over the sides. Pillows are 76 apart,
 * and a width of 100 or less gets one instead of two.
 */
export function bed(frame: Colour, cover: Colour, width = 165): Thing {
  return [
    box([width + 8, 28, 205], wood(frame), [0, 4, 0], 2),
    box([width + 14, 105, 8], wood(frame), [0, 0, -104], 3),
    box([width, 22, 198], WHITE, [0, 30, 0], 8),
    box([width + 12, 32, 140], cover, [0, 24, 36], 9),
    row(width > 100 ? 2 : 1, 76, () =>
      at([0, 54, -72], tilted(24, box([66, 13, 42], WHITE, [0, 0, 0], 6.5))),
    ),
  ];
}

/**
 * Splits the front into a grid of columns by lines and puts a panel with a brass handle in each
 * cell. Both counts must be at least 1, since they divide the width and height. With one line the
 * panels read as doors, with more as drawers.
 */
export function cabinet(
  [width, height, depth]: Point,
  colour: Colour,
  columns: number,
  lines: number,
): Thing {
  // The 8 taken off the height keeps the panels clear of the feet. For a size of [180, 50, 42]
  // with 3 columns and 2 lines, a cell is 60 wide and 21 high.
  const [across, high] = [width / columns, (height - 8) / lines];
  // Lines count from the bottom, starting at 0. With cells 21 high the panels start at y = 8 and
  // 29 and their handles at 20.6 and 41.6. Panels are 1.5 smaller than the cell to leave a dark
  // joint, and the handle sits 2 further forward so that it isn't buried in the panel.
  const front = (line: number) => [
    box([across - 1.5, high - 1.5, 2], wood(colour), [0, 8 + line * high, depth / 2]),
    box([12, 1.6, 2], BRASS, [0, 8 + (line + 0.6) * high, depth / 2 + 2]),
  ];
  return [
    box([width, height - 7, depth], darker(colour, 0.15), [0, 7, 0]),
    legs([width - 8, 7, depth - 8], 4, BLACK),
    row(columns, across, () => times(lines, front)),
  ];
}

/**
 * Modelled at a nominal height of 100 and then scaled as a whole, so pot, stem and leaves keep
 * their proportions: a height of 170 scales by 1.7. Each axis gives noise another second argument,
 * so that a leaf's x, y and z don't move together.
 */
export const plant = (height: number, leaf: Colour = LEAF): Thing =>
  scaled(
    height / 100,
    lathe([0, 0, 10, 0, 14, 26, 12, 26, 0, 24], CLAY),
    rod(1.4, WALNUT, [0, 20, 0], [1, 70, 0]),
    times(16, (index) =>
      ball(7 + 4 * noise(index), foliage(leaf, 2), [
        36 * noise(index, 1) - 18,
        56 + 36 * noise(index, 2),
        36 * noise(index, 3) - 18,
      ]),
    ),
  );

export const floorLamp: Thing = [
  cylinder(14, 2, BLACK),
  rod(1.2, BRASS, [0, 0, 0], [0, 135, 0]),
  glossy(LIT, lathe([22, 128, 14, 160], 0xf6e8c8)),
];

/**
 * The picture is 0.9 by 0.6 of the width in a frame of 1 by 0.7, which leaves a border of 0.05 all
 * round. It is as thick as the frame, so the 0.6 shift forward is what brings it in front.
 */
export const painting = (width: number, variant: number, frame: Colour = BLACK): Thing => [
  box([width, width * 0.7, 3], frame),
  box([width * 0.9, width * 0.6, 3], landscape(width * 0.6, variant), [0, width * 0.05, 0.6]),
];

export function carpet(colour: Colour, width = 300, depth = 200): Thing {
  // Paints by distance to the nearest edge. Within 26 of it, stripes repeat every 13, so a point 2
  // from the edge is light (2 / 13 is below 0.4) and one 10 from it is plain. Further in, the
  // distances to the middle of a 50 unit tile are added, which gives nested diamonds.
  const paint: Paint = (x, _y, z) => {
    const fromEdge = Math.min(width / 2 - Math.abs(x), depth / 2 - Math.abs(z));
    const diamond = Math.abs(phase(x, 50) - 0.5) + Math.abs(phase(z, 50) - 0.5);
    return (fromEdge < 26 ? phase(fromEdge, 13) < 0.4 : phase(diamond, 0.3) < 0.3)
      ? mix(colour, CREAM, 0.7)
      : colour;
  };
  return box([width, 1.5, depth], paint);
}

/**
 * The pitch stays at 9 and the number of bars is rounded to suit: 126 gives 14 bars and 136 gives
 * 15. The top rail keeps the exact length, so the bars may end a little short of it.
 */
const rails = (length: number, height: number, colour: Colour): Thing => [
  row(Math.round(length / 9), 9, () => box([3, height, 2], colour)),
  box([length, 4, 4], colour, [0, height, 0]),
];

/**
 * The keys are the names by which a subject is looked up. Where variant picks a form or a list
 * entry it must be a whole number from 0 up, as it is used through its remainder.
 */
export const ROOM: Subjects = {
  "corner-sofa": ({ variant }) => cornerSofa(pick([0x8b8f94, 0xa3a5a6, 0x6f747a], variant)),
  "coffee-table": ({ variant }) =>
    variant % 2
      ? table([110, 42, 60], WALNUT)
      : [cylinder(45, 4, wood(WALNUT), [0, 38, 0], 36), around(3, rod(2.5, WALNUT, [34, 0, 0], [22, 38, 0]))],
  // The chair is turned before it is moved, so it spins about its own middle, and pair then
  // mirrors it, so the two are angled symmetrically.
  armchairs: (look) => [
    pair(at([72, 0, 0], turned(14, sofa(look.colour(FABRICS), 1)))),
    box([50, 36, 42], look.colour(FABRICS), [0, 0, 90], 9),
  ],
  "tv-unit": (look) => cabinet([180, 50, 42], look.colour(WOODS), 3, 2),
  carpet: (look) => carpet(look.colour([0x8c2b2b, NAVY, 0x9c5f48, 0x3f5f5a])),
  bed: ({ colour, variant }) => bed(colour(WOODS), pick(FABRICS, variant)),
  // The mirror covers the middle one of three doors. Door handles reach z = 33, and the mirror is
  // set at 34 so that it lies in front of them.
  wardrobe: (look) => [
    cabinet([210, 220, 60], look.colour([WHITE, ...WOODS]), 3, 1),
    glossy(
      1,
      box([62, 196, 2], (x, y) => mix(0xaebfc8, WHITE, phase(x + y / 2, 170)), [0, 16, 34]),
    ),
  ],
  // Width and columns follow different remainders, so six variants pass before a combination
  // repeats. Variant 5 gives a width of 140 (5 % 3 is 2) and two columns (5 % 2 is 1).
  drawers: ({ variant }) => cabinet([100 + 20 * (variant % 3), 90, 46], OAK, 1 + (variant % 2), 4),
  "dining-table": ({ colour, variant }) => diningSet(colour(WOODS), pick(FABRICS, variant)),
  // The legs lean from 19 out at the floor to 11 at the seat, so at y = 25 they are about 16 out,
  // which is the radius of the foot ring. Changing the lean or the ring's height calls for a new
  // radius.
  stools: (look) =>
    row(4, 50, () => [
      cylinder(18, 7, look.colour([BLACK, LEATHER, GREY]), [0, 70, 0]),
      around(4, rod(1.4, CHARCOAL, [19, 0, 0], [11, 70, 0])),
      at([0, 25, 0], tilted(90, ring(16, 1, CHARCOAL))),
    ]),
  desk: (look) => [
    box([160, 3, 75], wood(look.colour(WOODS)), [0, 102, 0], 1),
    pair(box([8, 100, 6], CHARCOAL, [62, 2, 0]), box([8, 3, 68], CHARCOAL, [62, 0, 0])),
  ],
  "office-chair": (look) => [
    around(5, rod(2, BLACK, [0, 12, 0], [30, 7, 0]), ball(3.5, BLACK, [30, 3.5, 0])),
    cylinder(3, 34, STEEL, [0, 10, 0]),
    box([50, 9, 48], look.colour([CHARCOAL, NAVY, GREY]), [0, 44, 0], 4.5),
    at(
      [0, 54, -23],
      tilted(
        -8,
        box([46, 56, 7], courses(CHARCOAL, 2, 0.3), [0, 0, 0], 3.5),
        box([26, 14, 7], BLACK, [0, 60, 1], 3.5),
      ),
    ),
    pair(rod(2, BLACK, [26, 46, -8], [28, 68, -8], [28, 68, 14])),
  ],
  "filing-cabinet": (look) => cabinet([48, 132, 60], look.colour([GREY, STEEL, CHARCOAL]), 1, 4),
  chandelier: () =>
    at(
      [0, 130, 0],
      rod(1, BRASS, [0, 0, 0], [0, 60, 0]),
      ball(6, BRASS),
      around(
        12,
        rod(0.7, BRASS, [0, 4, 0], [16, -6, 0], [32, 2, 0], [34, 10, 0]),
        glossy(LIT, ball([2, 4.5, 2], 0xffe9b0, [34, 15, 0])),
        glossy(1, ball([1.6, 4, 1.6], 0xc8dbe6, [30, -7, 0]), ball([1.6, 4, 1.6], 0xc8dbe6, [15, -14, 0])),
      ),
    ),
  painting: ({ variant }) => at([0, 110, 0], painting(90, variant, BRASS)),
  mirror: () =>
    at(
      [0, 140, 0],
      glossy(
        1,
        ring(40, 2, BRASS),
        disc(39, 1, (x, _y, z) => mix(0xa9bcc6, WHITE, phase(x + z, 110))),
      ),
    ),
  cot: (look) => [
    bothSides(at([0, 22, 32], rails(126, 66, look.colour([WHITE, OAK])))),
    pair(box([4, 94, 68], look.colour([WHITE, OAK]), [64, 0, 0])),
    box([122, 12, 60], 0xbfd3dd, [0, 26, 0], 5),
  ],
  "bunk-bed": ({ variant }) => [
    legs([196, 165, 92], 6, WHITE),
    [25, 118].map((y) => [
      box([196, 12, 94], WHITE, [0, y, 0]),
      box([188, 14, 86], pick(FABRICS, variant + y), [0, y + 12, 0], 6),
    ]),
    box([196, 5, 3], WHITE, [0, 158, 46]),
    at(
      [60, 0, 50],
      pair(box([4, 160, 3], WHITE, [18, 0, 0])),
      times(5, (step) => box([36, 3, 3], WHITE, [0, 25 + step * 27, 0])),
    ),
  ],
};

export const GARDEN: Subjects = {
  "garden-set": () => [
    at([0, 0, -60], sofa(0xa88a62, 2)),
    pair(at([135, 0, 50], turned(70, sofa(0xa88a62, 1)))),
    at([0, 0, 60], table([90, 40, 55], WALNUT)),
  ],
  "olive-tree": () => plant(170, 0x74875a),
  barbecue: (look) => [
    cabinet([76, 82, 52], CHARCOAL, 2, 1),
    glossy(0.9, box([78, 34, 54], look.colour([STEEL, BLACK]), [0, 82, 0], 15)),
    box([140, 3, 46], STEEL, [0, 82, 0]),
    row(4, 16, () => disc(2.6, 4, STEEL, [0, 76, 28])),
    rod(1.3, STEEL, [-26, 96, 31], [26, 96, 31]),
  ],
  // One sloping post mirrored in both directions gives four, which meet in twos at the beam at y =
  // 190. The ropes end at 55, inside the seat's 48 to 58, so they look attached.
  swing: (look) => [
    pair(bothSides(rod(4, OAK, [100, 0, 60], [100, 190, 0])), rod(0.8, GREY, [65, 190, 0], [65, 55, 0])),
    rod(5, OAK, [-108, 190, 0], [108, 190, 0]),
    box([140, 10, 50], look.colour(FABRICS), [0, 48, 0], 4),
    at([0, 55, -24], rails(136, 45, OAK)),
  ],
  // Each row gives x, a number that is skipped, the top and the half width. The bottom is set to 0
  // instead, so the tent lies flat on the ground. The paint tests the doorway first, because a
  // black seam or the cloth colour would otherwise cover it. The turn comes last, so the paint can
  // still measure along x.
  tent: (look) => [
    turned(
      90,
      hull(
        [
          [-150, 0, 1, 150],
          [-110, -140, 140, 165],
          [0, -180, 180, 175],
          [120, -150, 150, 165],
          [150, -120, 120, 140],
        ].map(([x = 0, , top = 0, half = 0]): Section => [x, 0, top, half]),
        (x, y, z) =>
          x > 140 && y < 95 && Math.abs(z) < 48
            ? CHARCOAL
            : phase(x, 100) < 0.04
              ? BLACK
              : look.colour([GREEN, BLUE, 0xc9702f]),
        2.6,
      ),
    ),
  ],
  beehives: () =>
    row(3, 68, (index) => [
      legs([38, 22, 40], 5, WALNUT),
      box([46, 52, 50], courses(pick([WHITE, YELLOW, 0x7fa7c0], index), 26), [0, 22, 0]),
      box([52, 6, 56], STEEL, [0, 74, 0]),
      box([22, 2, 2], BLACK, [0, 25, 25]),
    ]),
  "drip-hoses": () => [
    row(2, 115, () =>
      times(7, (turn) => at([0, 3 + turn * 5, 0], tilted(90, ring(48, 2.6, BLACK), ring(42, 2.6, BLACK)))),
    ),
    cylinder(9, 40, BLUE, [0, 0, 62]),
  ],
  "solar-panels": () =>
    at(
      [0, 15, 0],
      row(3, 102, () =>
        tilted(
          -55,
          glossy(
            1,
            box([100, 300, 4], (x, y) => (phase(x + 50, 20) < 0.07 || phase(y, 25) < 0.06 ? STEEL : NAVY)),
          ),
        ),
      ),
    ),
  telescope: () => [
    around(3, rod(1.5, STEEL, [38, 0, 0], [0, 100, 0])),
    glossy(0.8, rod([5, 7], WHITE, [-36, 92, 0], [42, 128, 0])),
    rod(2.5, BLACK, [-50, 86, 0], [-34, 93, 0]),
    ball(6, BLACK, [0, 100, 0]),
  ],
};
