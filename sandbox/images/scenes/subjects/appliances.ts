/*
 * Builds large household machines and smaller worktop items as nested lists of coloured solids.
 * Two tables map subject names to functions that return such a list, and a look passed in settles
 * colours and, for the fridge, the layout. Small helpers supply the parts that recur, while the
 * fridge and cooker builders are exported because the kitchen in buildings.ts fits them between
 * its cabinets. Nothing here changes after loading. One helper must stay above the inverter
 * constant, since that constant calls it while the module loads.
 */
import {
  BLACK,
  BLUE,
  BRASS,
  CHARCOAL,
  CREAM,
  courses,
  darker,
  foliage,
  GLASS,
  GREY,
  RED,
  STEEL,
  seams,
  WALNUT,
  WHITE,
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
  LIT,
  lathe,
  legs,
  type Point,
  pair,
  ring,
  rod,
  row,
  scaled,
  type Thing,
  times,
} from "../shapes.ts";
import { cabinet } from "./furniture.ts";
import { type Look, pick, type Subjects } from "./types.ts";

/**
 * WHITE holds two of the five places, so a choice by position lands on it more often. The washing
 * machine asks for this colour separately for its body and its drawer, and the two match only
 * while the same look and list give the same answer.
 */
const finish = (look: Look) => look.colour([WHITE, STEEL, WHITE, GREY, CHARCOAL]);
/**
 * Each disc is given x = 0 because row does the spacing. A count of 1 with step 0 gives a single
 * knob, which the pizza oven then moves into place with at.
 */
const knobs = (count: number, step: number, y: number, z: number) =>
  row(count, step, () => disc(2, 2, CHARCOAL, [0, y, z]));
/**
 * The blue figure covers 6 of the 13 units of width. The paint tests x against 3 whatever the
 * place, so it relies on x being measured from the box's own middle: on the washing machine,
 * placed at x = 18, a scene-wide x would run from 11.5 to 24.5 and never turn blue.
 */
const display = (place: Point) =>
  glossy(
    LIT,
    box([13, 4, 0.6], (x) => (Math.abs(x) < 3 ? 0x7fd4e8 : BLACK), place),
  );

/**
 * The body is 60 deep, so its front lies at z = 30; the doors are 6 thick and centred on 33 to sit
 * exactly against it, with handles at 39. In the single layout the lower door ends at y = 122 and
 * the upper one starts at 123.5, which leaves a 1.5 gap.
 */
export function fridge(colour: Colour, hasTwoDoors = false): Thing {
  const width = hasTwoDoors ? 90 : 70;
  const doors = hasTwoDoors
    ? pair(box([44.5, 176, 6], colour, [22.6, 4, 33], 2), rod(1, GREY, [4, 70, 39], [4, 140, 39]))
    : [
        box([70, 118, 6], colour, [0, 4, 33], 2),
        box([70, 56, 6], colour, [0, 123.5, 33], 2),
        rod(1, GREY, [-28, 80, 39], [-28, 116, 39]),
        rod(1, GREY, [-28, 129, 39], [-28, 150, 39]),
      ];
  // The body is a darker shade and one unit narrower than the full width, so the gaps between
  // doors show as dark lines and the doors overhang at the sides.
  return [box([width - 1, 180, 60], darker(colour, 0.2)), glossy(0.7, doors)];
}

/**
 * Oven window, handle and outer rings follow the width, but the five knobs keep a fixed step of
 * 12, so a much narrower cooker would need that changed too. At width 80 the outer rings sit 24
 * from the middle.
 */
export const cooker = (colour: Colour, width = 80): Thing => [
  glossy(0.6, box([width, 88, 60], colour, [0, 0, 0], 1)),
  glossy(1, box([width - 14, 40, 1], GLASS, [0, 22, 30])),
  rod(1, STEEL, [8 - width / 2, 68, 34], [width / 2 - 8, 68, 34]),
  knobs(5, 12, 80, 30),
  [pair(bothSides(cylinder(7, 2.5, BLACK, [width * 0.3, 88, 14]))), cylinder(9, 2.5, BLACK, [0, 88, 0])],
];

/**
 * Parts above the case are placed from its height: the lid starts at height and is 3 thick, so the
 * terminals stand at height + 3. The tall version used in batteries, 38 high, has them at 41 and
 * its label at about 12.7.
 */
const battery = (colour: Colour, height = 19): Thing => [
  box([27, height, 17], colour, [0, 0, 0], 0.8),
  box([28, 3, 18], BLACK, [0, height, 0]),
  box([18, 8, 0.4], YELLOW, [0, height / 3, 8.5]),
  cylinder(1.2, 3, RED, [10, height + 3, 4]),
  cylinder(1.2, 3, BLUE, [-10, height + 3, 4]),
];
/**
 * One shared value that two subjects place at different spots, so placing it must not alter it.
 */
const inverter: Thing = [
  box([36, 48, 14], WHITE, [0, 0, 0], 2),
  display([0, 32, 7]),
  box([28, 10, 0.4], courses(GREY, 1.5, 0.5), [0, 4, 7]),
];
/**
 * The numbers are pairs of radius and height: out along the base, up the side to 3.8 at height 6,
 * in over a 0.4 rim, then down to the inner floor at height 1. That return path is what makes the
 * cup hollow.
 */
const cup = (place: Point) => lathe([0, 0, 2.4, 0, 3.8, 6, 3.4, 6, 0, 1], WHITE, place);

export const UTILITY_ROOM: Subjects = {
  "washing-machine": (look) => [
    glossy(
      0.6,
      box([60, 85, 58], (_x, y) => darker(finish(look), Math.abs(y - 71) < 0.3 ? 0.4 : 0), [0, 0, 0], 2),
    ),
    glossy(
      1,
      ring(19, 3, pick([STEEL, BLACK, CHARCOAL], look.variant), [0, 40, 30]),
      ball([17, 17, 4], GLASS, [0, 40, 29]),
    ),
    disc(4, 2, STEEL, [0, 78, 29]),
    display([18, 76, 29]),
    box([16, 7, 0.6], darker(finish(look), 0.1), [-19, 74.5, 29]),
  ],
  // Even variants get two doors and a width of 90, odd ones a single column 70 wide.
  fridge: (look) => fridge(finish(look), look.variant % 2 === 0),
  // The paint splits the front by height: a dark plinth below 9, the plain door up to 72, and a
  // slightly darker control strip above it that carries the display at 76.
  dishwasher: (look) => [
    glossy(
      0.7,
      box([60, 85, 60], (_x, y) => darker(finish(look), y < 9 ? 0.6 : y > 72 ? 0.15 : 0), [0, 0, 0], 1),
    ),
    box([24, 3, 1], BLACK, [0, 68, 30]),
    display([16, 76, 30]),
  ],
  cooker: (look) => cooker(finish(look)),
  "air-conditioner": () =>
    at(
      [0, 150, 0],
      glossy(0.6, box([88, 29, 20], WHITE, [0, 0, 0], 6)),
      box([76, 4, 2], courses(CHARCOAL, 1.4, 0.4), [0, 3, 8.5]),
      display([28, 14, 10]),
    ),
  // The glowing disc starts at z = 21.5, just inside the drum's radius of 22, and is 1 thick, so
  // its face stands half a unit proud. The flue starts at y = 70, below the drum's top at 74, so
  // no gap shows.
  heater: () => [
    legs([28, 12, 28], 3, BLACK),
    glossy(0.6, cylinder(22, 62, 0x4a3428, [0, 12, 0])),
    glossy(LIT, disc(6, 1, 0xf08a2c, [0, 36, 21.5])),
    rod(6, STEEL, [0, 70, -8], [0, 140, -8], [0, 150, -40]),
    ball(11, STEEL, [31, 84, 0]),
    rod(1, STEEL, [31, 75, 0], [31, 30, 0], [20, 30, 0]),
  ],
  "tower-fan": (look) => [
    cylinder(15, 3, finish(look)),
    box([17, 98, 17], finish(look), [0, 3, 0], 6),
    box([9, 66, 1], courses(CHARCOAL, 2, 0.5), [0, 22, 8.3]),
  ],
  batteries: () => [pair(at([16, 0, 0], battery(WHITE, 38))), at([56, 0, 0], inverter)],
  inverter: () => at([0, 110, 0], inverter),
  "display-fridge": () => [
    box([150, 55, 70], STEEL),
    legs([146, 115, 66], 3, STEEL),
    box([150, 4, 70], STEEL, [0, 115, 0]),
    box([146, 60, 2], WHITE, [0, 55, -32]),
    [55, 84].map((y) => [
      box([144, 1, 60], 0xc8dbe6, [0, y, 0]),
      row(5, 28, (cake) =>
        cylinder(10, 9, courses(pick([CREAM, WALNUT, 0xd98a94], cake + y), 4.5, 0.3), [0, y + 1, 10]),
      ),
    ]),
  ],
  "pizza-oven": () => [
    legs([90, 80, 70], 5, STEEL),
    glossy(0.7, box([100, 50, 80], STEEL, [0, 80, 0], 2)),
    glossy(LIT, box([60, 14, 1], 0xd9772a, [-8, 96, 40])),
    rod(1.3, BLACK, [-40, 118, 44], [24, 118, 44]),
    at([38, 0, 0], knobs(1, 0, 104, 40)),
  ],
  "upright-grill": () => [
    cabinet([60, 80, 60], STEEL, 1, 1),
    box([50, 85, 12], STEEL, [0, 80, -22]),
    glossy(LIT, box([34, 68, 1], courses(0xe0632a, 17, 0.25), [0, 88, -15.5])),
    rod(1, STEEL, [0, 80, 6], [0, 168, 6], [0, 166, -20]),
    lathe([0, 92, 8, 92, 16, 148, 0, 152], foliage(0xa5622f, 2), [0, 0, 6]),
  ],
};

/**
 * Cups stand at the height of whatever carries them: 3 on the coffee machine's tray, 6 and 48 on
 * the espresso machine's tray and top. Changing one of those boxes means moving its cups.
 */
export const COUNTER: Subjects = {
  "coffee-machine": (look) => [
    glossy(
      0.7,
      box([24, 35, 26], look.colour([BLACK, STEEL]), [0, 0, -6], 2),
      box([24, 14, 14], look.colour([BLACK, STEEL]), [0, 21, 12], 2),
    ),
    box([22, 3, 16], seams(STEEL, 1.4, 0.4), [0, 0, 13]),
    box([7, 6, 5], STEEL, [0, 15, 14]),
    knobs(3, 7, 29, 18),
    cup([0, 3, 14]),
  ],
  "espresso-machine": () => [
    glossy(1, box([72, 48, 34], STEEL, [0, 0, -8], 2), box([74, 18, 48], RED, [0, 30, 0], 3)),
    box([70, 6, 20], seams(STEEL, 2, 0.4), [0, 0, 18]),
    pair(cylinder(4, 8, STEEL, [16, 22, 16]), rod(1.3, BLACK, [16, 23, 18], [18, 22, 34]), cup([16, 6, 16])),
    row(5, 11, () => cup([0, 48, 0])),
  ],
  "air-fryer": () => [
    glossy(0.8, box([30, 32, 32], courses(BLACK, 19, 0.02), [0, 0, 0], 8)),
    box([4, 10, 8], CHARCOAL, [0, 6, 18], 1.5),
    display([0, 22, 15.8]),
  ],
  // The whisk ends at y = 28, inside the head, whose underside is near 24, and stops at 10, clear
  // of the bowl's inner floor at 6.
  mixer: (look) =>
    glossy(
      1,
      box([34, 4, 22], look.colour([WHITE, RED, STEEL]), [0, 0, 0], 2),
      box([10, 26, 13], look.colour([WHITE, RED, STEEL]), [-12, 2, 0], 4),
      ball([19, 7, 7.5], look.colour([WHITE, RED, STEEL]), [0, 31, 0]),
      lathe([0, 4, 6, 4, 10.5, 10, 11, 20, 10.4, 20, 0, 6], STEEL, [6, 0, 0]),
      rod(0.8, STEEL, [6, 10, 0], [6, 28, 0]),
    ),
  // Lid and knob repeat the pot's own height formula, so they rise with it. Sizes 0, 1 and 2 give
  // heights 10, 13 and 16, with knobs centred 3.5 higher.
  pots: () =>
    glossy(
      1,
      row(3, 27, (size) => [
        cylinder(9 + size * 2, 10 + size * 3, 0xb8693c),
        ball([9 + size * 2, 2.5, 9 + size * 2], 0xb8693c, [0, 10 + size * 3, 0]),
        ball(1.6, BRASS, [0, 13.5 + size * 3, 0]),
      ]),
    ),
  // Plates are 2 high at the rim but stacked 1.3 apart, so they nest. The outer radius shrinks by
  // 1.5 per stack (13, 11.5, 10), and the blue limit shrinks with it to keep a 1.4 wide border.
  dishes: () =>
    glossy(
      0.8,
      row(3, 26, (size) =>
        times(8, (plate) =>
          lathe(
            [0, 0, 7, 0, 13 - size * 1.5, 2, 0, 1],
            (x, _y, z) => (Math.hypot(x, z) > 11.6 - size * 1.5 ? BLUE : WHITE),
            [0, plate * 1.3, 0],
          ),
        ),
      ),
      row(4, 11, () => cup([0, 0, 21])),
    ),
  "coffee-set": () =>
    glossy(
      1,
      cylinder(20, 1, STEEL, [0, 0, 0], 36),
      lathe([0, 1, 6, 1, 7, 6, 3.4, 15, 5, 20, 1, 25, 0, 28], STEEL),
      rod([1.6, 0.6], STEEL, [4, 12, 0], [9, 19, 0], [12, 18, 0]),
      rod(0.6, STEEL, [-4, 19, 0], [-11, 17, 0], [-6, 6, 0]),
      around(5, scaled(0.7, cup([20, 1.5, 0]))),
    ),
  "cool-box": (look) => [
    box([58, 36, 36], look.colour([GREY, BLUE]), [0, 0, 0], 3),
    box([59, 6, 37], CHARCOAL, [0, 35, 0], 2.5),
    display([16, 24, 18]),
    pair(box([3, 4, 16], BLACK, [30, 26, 0])),
  ],
  "car-battery": (look) => battery(look.colour([BLACK, WHITE])),
};
