/*
 * Builds machines, trade goods, sports gear, baby and pet items and hand tools from simple solids,
 * borrowing table, wheel and carOf from the neighbouring scenes. A few local helpers, carSeat,
 * fourWheels and pram, serve several entries. YARD, PLAYROOM and BENCH map a subject's name to a
 * function that gets a Look and returns the finished Thing; many ignore the look and come out the
 * same for each ad. Repeated parts come from row and times, whose index often sets a size, height
 * or colour.
 */
import {
  BLACK,
  BLUE,
  CHARCOAL,
  CREAM,
  courses,
  darker,
  FABRICS,
  foliage,
  GLASS,
  GREEN,
  GREY,
  LEATHER,
  NAVY,
  OAK,
  phase,
  RED,
  STEEL,
  seams,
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
  lathe,
  leaning,
  legs,
  pair,
  ring,
  rod,
  row,
  scaled,
  slab,
  type Thing,
  tablet,
  tilted,
  times,
} from "../shapes.ts";
import { table } from "./furniture.ts";
import { pick, type Subjects } from "./types.ts";
import { carOf, wheel } from "./vehicles.ts";

/**
 * Backrest, side bolsters and headrest sit in one tilted group, so they lean back 14 degrees
 * together about the rear of the cushion. The headrest starts at 64 above a back 62 tall, which
 * leaves a gap of 2. The car seats and the child seat both use this shape, so a change shows in
 * both.
 */
const carSeat = (colour: Colour): Thing => [
  box([52, 18, 52], colour, [0, 6, 0], 8),
  at(
    [0, 18, -22],
    tilted(
      -14,
      box([48, 62, 14], seams(colour, 9, 0.06), [0, 0, 0], 7),
      pair(ball([6, 26, 10], darker(colour), [22, 28, 5])),
      box([26, 18, 11], colour, [0, 64, 0], 5),
    ),
  ),
  box([42, 8, 44], BLACK),
];

/**
 * One wheel is mirrored along x and z, so x and z are half the distances between wheels. The width
 * is half the radius, which keeps small toy wheels in proportion.
 */
const fourWheels = (x: number, z: number, radius: number) =>
  pair(bothSides(at([x, 0, z], wheel(radius, radius / 2))));

/**
 * The handle's rod ends at z = 0, where its mirror image meets it and the two form one bar across.
 * Both side rods start at y = 10, the hub height of the wheels below, whose radius is 10.
 */
const pram = (colour: Colour): Thing => [
  bothSides(
    rod(1.2, STEEL, [30, 10, 22], [-42, 100, 22], [-42, 100, 0]),
    rod(1.2, STEEL, [-30, 10, 22], [0, 48, 22]),
  ),
  box([40, 12, 40], colour, [8, 42, 0], 5),
  at([-10, 46, 0], leaning(28, box([9, 46, 40], colour, [0, 0, 0], 4))),
  ball([25, 12, 23], colour, [-14, 90, 0]),
  fourWheels(30, 25, 10),
];

export const YARD: Subjects = {
  // The housing is 80 deep, so its front is at z = 40. The grille and the window are 1 thick and
  // centred there, so half of each stands out and is visible.
  generator: (look) => [
    box([190, 110, 80], seams(look.colour([WHITE, YELLOW, GREEN]), 63), [0, 14, 0], 4),
    box([196, 14, 84], BLACK),
    box([44, 60, 1], courses(GREY, 5, 0.5), [-62, 40, 40]),
    box([34, 28, 1], GLASS, [62, 76, 40]),
    rod(4, CHARCOAL, [-60, 120, 0], [-60, 146, 0]),
  ],
  "cnc-router": () => [
    box([250, 16, 140], seams(GREY, 14, 0.15), [0, 62, 0]),
    legs([220, 62, 120], 14, BLUE),
    box([160, 3, 100], wood(OAK), [20, 78, 0]),
    bothSides(box([26, 60, 8], BLUE, [-30, 66, 76])),
    box([20, 20, 160], WHITE, [-30, 112, 0]),
    cylinder(7, 50, STEEL, [-12, 88, 10]),
  ],
  "sewing-machine": () => [
    table([110, 75, 54], CREAM),
    glossy(
      0.7,
      box([12, 24, 13], WHITE, [18, 75, 0], 3),
      box([46, 11, 12], WHITE, [0, 94, 0], 4),
      box([8, 14, 10], WHITE, [-19, 84, 0], 2),
    ),
    rod(0.4, STEEL, [-19, 75, 0], [-19, 86, 0]),
    cylinder(2.5, 9, RED, [10, 105, 0]),
  ],
  // The visor is painted on the mask by coordinates counted from the ball's own centre, not from x
  // = 42 where it stands: a green patch 10 wide and 5 high on the front. The cable ring is laid
  // flat before it is moved.
  welder: (look) => [
    box([46, 34, 24], look.colour([RED, BLUE, YELLOW]), [0, 0, 0], 2),
    rod(1.2, BLACK, [-12, 34, 0], [-10, 40, 0], [10, 40, 0], [12, 34, 0]),
    row(2, 14, () => disc(3, 2, BLACK, [0, 22, 12])),
    ball(
      [11, 15, 11],
      (x, y, z) => (z > 6 && Math.abs(x) < 5 && Math.abs(y - 3) < 2.5 ? GREEN : BLACK),
      [42, 15, 6],
    ),
    at([-10, 1, 26], tilted(90, ring(11, 1, BLACK))),
  ],
  // The rounding of 26 is half the tank's height and depth of 52, which turns the box into a round
  // tank. The wheels are 18 high and the tank starts at 14, so they overlap and look joined.
  compressor: (look) => [
    glossy(0.8, box([140, 52, 52], look.colour([RED, BLUE]), [0, 14, 0], 26)),
    box([34, 32, 26], courses(GREY, 3, 0.4), [-24, 66, 0], 3),
    box([36, 24, 24], BLACK, [22, 66, 0], 10),
    fourWheels(44, 24, 9),
  ],
  "olive-press": () => [
    legs([80, 50, 80], 8, GREEN),
    lathe([0, 50, 60, 50, 72, 84, 68, 84, 56, 56, 0, 56], STEEL),
    bothSides(disc(36, 18, foliage(0xb7ad9c, 2), [0, 92, 10])),
    rod(4, GREEN, [0, 56, 0], [0, 150, 0], [84, 150, 0], [84, 0, 0]),
  ],
  // One stack is mirrored into four. It is 50 wide and centred on 26, so it begins 1 from the
  // middle and neighbours stand 2 apart; the same holds in depth, with 40 centred on 21. The
  // stacks start at 12, the pallet's height.
  tiles: () => [
    box([110, 12, 90], seams(OAK, 16, 0.25)),
    pair(bothSides(box([50, 44, 40], courses(0xcdbf9f, 3, 0.2), [26, 12, 21]))),
  ],
  // Decks lie at 195, 390 and 585. Each level's braces begin 190 below its deck, so those under
  // the second start at 200, right on top of the 5 thick deck beneath. Four pairs of poles 200
  // apart leave three bays, hence three braces, and the poles rise 35 above the top deck.
  scaffolding: () => [
    row(4, 200, () => bothSides(rod(3, STEEL, [0, 0, 40], [0, 620, 40]))),
    times(3, (floor) =>
      at(
        [0, 195 * (floor + 1), 0],
        box([610, 5, 76], OAK),
        row(3, 200, () => rod(2, STEEL, [-100, -190, 42], [100, 0, 42])),
      ),
    ),
  ],
  // The front pair stands 70 apart with a radius of 32, leaving a gap of 6. The pair behind has
  // the same spacing but is shifted sideways, so it shows between them.
  rims: () => [
    at([-36, 0, 0], wheel(32, 22)),
    at([34, 0, -6], wheel(32, 22)),
    at(
      [0, 0, -40],
      row(2, 70, () => at([24, 0, 0], wheel(32, 22))),
    ),
  ],
  "car-seats": (look) => row(2, 62, () => carSeat(look.colour([BLACK, LEATHER, CREAM]))),
};

/**
 * The toy car is the full suv at a quarter of its size, 112.5 long instead of 450, so edits to
 * that car body change the toy as well.
 */
export const PLAYROOM: Subjects = {
  stroller: (look) => pram(look.colour(FABRICS)),
  "twin-stroller": (look) => bothSides(at([0, 0, 24], pram(look.colour(FABRICS)))),
  "child-seat": (look) => carSeat(look.colour([RED, CHARCOAL, NAVY])),
  "toy-car": (look) => scaled(0.25, carOf("suv", look.colour([RED, WHITE, YELLOW]))),
  // The belt is paint rather than a separate part: within 26 of the centre line the deck is black,
  // and the remaining 10 on each side is grey.
  treadmill: () => [
    box([170, 14, 72], (_x, _y, z) => (Math.abs(z) < 26 ? BLACK : GREY), [0, 2, 0], 5),
    bothSides(rod(3, STEEL, [74, 10, 33], [58, 112, 33]), rod(2.4, BLACK, [60, 100, 33], [15, 98, 33])),
    at([58, 108, 0], leaning(-30, box([6, 32, 68], CHARCOAL, [0, 0, 0], 3))),
  ],
  // The index runs from 0 to 3 and sets both the radius and the lift, giving 7, 8, 9 and 10. As
  // the two are equal, each pair of weights rests on the floor whatever its size.
  dumbbells: () =>
    row(4, 34, (size) =>
      at(
        [0, 7 + size, 0],
        rod(1.6, STEEL, [0, 0, -14], [0, 0, 14]),
        bothSides(at([0, 0, 8], tilted(90, cylinder(7 + size, 9, BLACK, [0, 0, 0], 6)))),
      ),
    ),
  "home-gym": () => [
    pair(rod(3, CHARCOAL, [22, 0, 70], [22, 0, -30], [22, 205, -30], [0, 205, 30])),
    box([30, 70, 14], courses(BLACK, 5, 0.2), [0, 6, -30]),
    rod(0.5, STEEL, [0, 70, -30], [0, 204, -30]),
    rod(1.4, STEEL, [-50, 185, 30], [0, 195, 30], [50, 185, 30]),
    box([34, 8, 38], RED, [0, 48, 24], 4),
    box([30, 70, 8], RED, [0, 58, 2], 4),
    rod(3, CHARCOAL, [0, 0, 24], [0, 48, 24]),
  ],
  "yoga-mat": (look) => [
    box([140, 1, 60], look.colour(FABRICS)),
    disc(7, 60, look.colour(FABRICS), [-70, 7, -30]),
    times(2, (block) => box([23, 8, 15], OAK, [40 + block * 3, 1 + block * 8, -8], 1)),
  ],
  // The binding is inside the tilted group, so it stays on the ski as that leans. Each ski is 10
  // wide and centred 8 from the middle, so the mirrored pair has a gap of 6.
  skis: (look) => [
    pair(
      at(
        [8, 0, 0],
        tilted(
          -6,
          glossy(1, tablet([10, 168, 1.5], courses(look.colour([RED, BLUE, YELLOW]), 42, 0.2), [0, 0, 0], 5)),
          box([6, 34, 6], BLACK, [0, 62, 3], 2),
        ),
      ),
    ),
    at(
      [46, 0, 10],
      row(2, 17, () => [
        box([12, 11, 31], CHARCOAL, [0, 0, 0], 5),
        cylinder(7, 30, courses(CHARCOAL, 7, 0.2), [0, 4, -8]),
      ]),
    ),
  ],
  "diving-gear": () => [
    glossy(0.9, box([19, 62, 19], YELLOW, [0, 0, 0], 9)),
    rod(1.2, BLACK, [0, 60, 0], [0, 70, 0], [16, 62, 6], [18, 30, 10]),
    at(
      [-34, 0, 6],
      row(2, 21, () => tilted(-12, slab([-4, 0, 4, 0, 10, 56, -10, 56], 2, BLUE))),
    ),
    box([17, 9, 7], GLASS, [22, 0, 16], 3.5),
  ],
  "cat-tower": () =>
    times(3, (level) =>
      at(
        [level % 2 ? -16 : 14, level * 42, 0],
        cylinder(5, 42, courses(0xcdb68c, 1.5, 0.3)),
        cylinder(26, 4, GREY, [level % 2 ? 10 : -10, 40, 0]),
        level ? [] : box([64, 4, 48], GREY, [-10, 0, 0], 2),
      ),
    ),
  "food-bag": (look) => [
    box(
      [42, 66, 18],
      (x, y) => (Math.hypot(x, y - 32) < 13 ? CREAM : look.colour([RED, GREEN, BLUE])),
      [0, 0, 0],
      8,
    ),
    lathe([0, 0, 12, 0, 10, 6, 0, 4], STEEL, [38, 0, 10]),
    ball([9, 3, 9], foliage(LEATHER, 1), [38, 5, 10]),
  ],
  "pet-carrier": () => [
    box([48, 50, 70], (_x, y) => (y < 24 ? CHARCOAL : CREAM), [0, 0, 0], 8),
    box([32, 34, 1], (x, y) => (phase(x, 4) < 0.2 || phase(y, 4) < 0.2 ? STEEL : BLACK), [0, 8, 35]),
    rod(1.3, BLACK, [0, 50, -10], [0, 56, -6], [0, 56, 6], [0, 50, 10]),
  ],
};

/**
 * In the toy train the fourth wagon is the engine: it is red, like the cab set on it, and carries
 * the chimney. The whole train is raised by 1, the thickness of the track.
 */
export const BENCH: Subjects = {
  // Chuck and bit share y = 18 and meet at x = 16, so they lie on one axis. Moving the body means
  // moving both.
  drill: () => [
    box([8, 6, 11], BLACK, [0, 0, 0], 1),
    rod(2, 0x18808a, [0, 5, 0], [1, 16, 0]),
    box([17, 6.5, 6], 0x18808a, [3, 15, 0], 3),
    rod([2, 1.3], BLACK, [11, 18, 0], [16, 18, 0]),
    rod(0.3, STEEL, [16, 18, 0], [24, 18, 0]),
    box([11, 6, 8], BLACK, [17, 0, 3], 1),
  ],
  // The six screwdrivers lie in front of the box with their tips level at z = 16. The index
  // lengthens the shaft from 10 to 15 and pushes the handle along with it, while the handle stays
  // 7 long.
  toolbox: (look) => [
    glossy(0.7, box([48, 22, 22], courses(look.colour([RED, BLUE]), 15, 0.04), [0, 0, 0], 1.5)),
    rod(1, BLACK, [-9, 22, 0], [-8, 27, 0], [8, 27, 0], [9, 22, 0]),
    pair(box([3, 5, 1], STEEL, [14, 12, 11])),
    row(6, 6, (size) => [
      rod(0.5, STEEL, [0, 0.6, 16], [0, 0.6, 26 + size]),
      rod(1.1, YELLOW, [0, 1, 26 + size], [0, 1, 33 + size]),
    ]),
  ],
  "toy-crane": () => [
    box([36, 6, 13], YELLOW, [0, 4, 0]),
    box([9, 9, 12], GLASS, [13, 10, 0]),
    rod([2.2, 1.2], YELLOW, [-12, 10, 0], [20, 44, 0]),
    rod(0.15, BLACK, [20, 44, 0], [20, 26, 0]),
    fourWheels(12, 8, 4),
    fourWheels(4, 8, 4),
  ],
  "toy-train": () => [
    box([62, 1, 5], wood(OAK)),
    at(
      [0, 1, 0],
      row(4, 13, (wagon) => [
        box([11, 4, 4.4], pick([BLUE, YELLOW, GREEN, RED], wagon), [0, 1.5, 0], 0.6),
        fourWheels(3.4, 2.6, 1.5),
      ]),
      box([4, 4, 4.4], RED, [16, 5, 0]),
      cylinder(1, 3.4, BLACK, [22.5, 5, 0]),
    ),
  ],
};
