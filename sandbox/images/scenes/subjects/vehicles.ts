/*
 * Builds road vehicles and boats from hulls, boxes, rods and painted surfaces. Most cars come from
 * one parametric car function fed by the measurements in BODIES, while lorries and the bus share
 * cab, and wheel supplies the thick wheels throughout. Detail such as lamps, doors and windows is
 * not modelled but coloured by Paint functions, which get a point on the surface and return its
 * colour. STREET wraps the builders in VEHICLES to turn them where the look asks for it; SEA is
 * used as it stands. wheel and carOf are exported for use in other scenes.
 */
import {
  BLACK,
  BLUE,
  CHARCOAL,
  CREAM,
  courses,
  darker,
  GLASS,
  GREEN,
  GREY,
  LACQUERS,
  LEATHER,
  NAVY,
  OAK,
  phase,
  RED,
  STEEL,
  seams,
  WHITE,
  YELLOW,
} from "../colours.ts";
import {
  at,
  ball,
  bothSides,
  box,
  type Colour,
  disc,
  glossy,
  hull,
  lathe,
  leaning,
  type Paint,
  type Point,
  pair,
  ring,
  rod,
  type Section,
  slab,
  type Thing,
  tilted,
  times,
  turned,
} from "../shapes.ts";
import type { Look, Subjects } from "./types.ts";

/* Vehicles stand along x and drive to the right. */

export function wheel(radius: number, width: number, rim: Colour = STEEL): Thing {
  // Runs before the wheel is stood up, so x and z span its face. Beyond 0.66 of the radius is
  // tyre, below 0.18 is hub and from 0.58 to 0.66 is the rim's outer ring. Between them the angle
  // is split into sectors of 72 degrees with 45 per cent of each a spoke. Five sectors fill the
  // circle exactly, so the pattern joins where atan2 jumps from pi to -pi.
  const face: Paint = (x, _y, z) => {
    const reach = Math.hypot(x, z) / radius;
    const isSpoke = reach < 0.18 || reach > 0.58 || phase(Math.atan2(z, x), Math.PI / 2.5) < 0.45;
    return reach < 0.66 && isSpoke ? rim : BLACK;
  };
  // The lathe profile is pairs of radius and height, starting and ending at radius 0 so that the
  // solid is closed. The step from edge to radius bevels the tyre's shoulders.
  const [edge, half] = [radius * 0.88, width / 2];
  // The order matters: the wheel is made lying flat, tilted upright about its centre and then
  // raised by its radius, so that it stands on y = 0. Callers therefore place it by its contact
  // point, not its hub.
  return at(
    [0, radius, 0],
    tilted(
      90,
      lathe([0, -half, edge, -half, radius, -half * 0.6, radius, half * 0.6, edge, half, 0, half], face),
    ),
  );
}

/**
 * Each place gets a wheel on both sides. Wheels are 22 wide and centred 9 inside halfWidth, so the
 * outer face stands 2 beyond it: 92 puts it at 94, just proud of a car body whose half width is
 * 91.
 */
const axles = (places: readonly number[], radius: number, halfWidth: number) =>
  places.map((x) => bothSides(at([x, 0, halfWidth - 9], wheel(radius, 22))));

/**
 * Measurements for car, with x counted from the middle of the vehicle. The four cabin places must
 * rise strictly, because car divides by the distance between the first two and between the last
 * two.
 */
interface Body {
  length: number;
  /** The heights of the window line and of the roof. */
  belt: number;
  roof: number;
  /** Where the rear window begins and ends, and where the windscreen does. */
  cabin: readonly [number, number, number, number];
  /**
   * The radius, which also sets the height of the body's floor (0.62 of it) and the size of the
   * wheel arches.
   */
  wheel: number;
  /** Doors on each side. */
  doors: 1 | 2;
}

function car({ length, belt, roof, cabin, wheel: radius, doors }: Body, colour: Colour): Thing {
  // For the sedan this gives an end of 230, a floor of about 20.5 and axles 138 from the middle.
  const [end, floor, axle] = [length / 2, radius * 0.62, length * 0.3];
  const [tail, roofFrom, roofTo, nose] = cabin;
  // Two doors a side need a pillar between them, held at -36 or further forward. The sedan's roof
  // middle is -41, so it gets -36, and the second pillar follows 88 behind at -124. With one door
  // the pillar stands 18 ahead of the roof's rear edge.
  const pillar = doors === 2 ? Math.max((roofFrom + roofTo) / 2, -36) : roofFrom + 18;
  const pillars = doors === 2 ? [pillar, pillar - 88] : [pillar];
  // Tells whether x lies within reach of a pillar, or of a spot shift ahead of it. Windows, door
  // joints and handles share it, so they stay lined up when the pillars move.
  const isNear = (x: number, reach: number, shift = 0) =>
    pillars.some((place) => Math.abs(x - place - shift) < reach);
  // The first match wins, so the order is part of the design: arches and sills come first and
  // nothing is painted over them. Then follow rear lamps, front lamps with the grille, number
  // plates at both ends, handles and door joints. Handles and joints need a z beyond 78, which
  // keeps them on the flanks.
  const lower: Paint = (x, y, z) => {
    const [side, along] = [Math.abs(z), Math.abs(x)];
    const isLampHigh = y > belt - 30 && y < belt - 19;
    if (Math.hypot(along - axle, y - radius) < radius + 6 || y < floor + 8) return BLACK;
    if (x < 20 - end && side > 42 && y > belt - 22 && y < belt - 11) return 0xb3141c;
    // Across the front, lamps lie beyond 46 from the centre and the grille within 40; the strip
    // between keeps the body colour.
    if (x > end - 26 && isLampHigh) return side > 46 ? 0xeef4fa : side < 40 ? BLACK : colour;
    if (along > end - 8 && side < 24 && y > floor + 16 && y < floor + 27) return WHITE;
    if (side > 78 && Math.abs(y - belt + 15) < 1.8 && isNear(x, 8, 18)) return STEEL;
    const isDoor = isNear(x, 0.8) || Math.abs(x - nose + 18) < 0.8;
    return side > 78 && isDoor ? darker(colour, 0.55) : colour;
  };
  const upper: Paint = (x, y, z) => {
    // The height of the cabin's outline at this x: the roof, or the slope of the rear or front
    // screen where that is lower. Halfway up the sedan's rear slope, at x = -138, it is 95 + 48 /
    // 2 = 119, so the side glass stops at 109 there.
    const top = Math.min(
      roof,
      belt + ((roof - belt) * (x - tail)) / (roofFrom - tail),
      belt + ((roof - belt) * (nose - x)) / (nose - roofTo),
    );
    // Screens end at 56 from the centre and side windows start at 62, and the painted band between
    // them forms the corner pillars.
    const isScreen = Math.abs(z) < 56 && (x < roofFrom - 2 || x > roofTo + 4);
    const isWindow = Math.abs(z) > 62 && y < top - 10 && !isNear(x, 4);
    return y > belt + 2 && (isScreen || isWindow) ? GLASS : colour;
  };
  // Each section is x, bottom, top and half width, listed from tail to front. The sedan's x values
  // are -230, -218, -138, 104, 180, 218 and 230. The cabin's nose must stay between the rear axle
  // and end - 50, or the order breaks.
  const body: Section[] = [
    [-end, floor + 14, belt - 12, 68],
    [12 - end, floor + 4, belt - 2, 84],
    [-axle, floor, belt + 2, 91],
    [nose, floor, belt, 91],
    [end - 50, floor, belt - 8, 88],
    [end - 12, floor + 2, belt - 16, 80],
    [end, floor + 8, belt - 25, 62],
  ];
  // The cabin starts 30 to 40 below the belt, so it is sunk into the body and no gap opens between
  // the two hulls.
  const top: Section[] = [
    [tail, belt - 30, belt, 76],
    [roofFrom, belt - 40, roof - 2, 77],
    [pillar, belt - 40, roof + 1, 78],
    [roofTo, belt - 40, roof - 2, 77],
    [nose, belt - 30, belt - 1, 78],
  ];
  const mirror = ball([6, 6, 10], colour, [nose - 32, belt + 7, 94]);
  return [
    glossy(1, hull(body, lower, 6), hull(top, upper, 5), bothSides(mirror)),
    axles([-axle, axle], radius, 92),
  ];
}

/**
 * The const assertion keeps cabin a tuple of four and doors a literal 1 or 2, as Body demands, and
 * gives carOf its list of allowed names.
 */
const BODIES = {
  sedan: { length: 460, belt: 95, roof: 143, cabin: [-172, -104, 22, 104], wheel: 33, doors: 2 },
  suv: { length: 450, belt: 116, roof: 172, cabin: [-218, -176, 30, 104], wheel: 40, doors: 2 },
  offroader: { length: 440, belt: 128, roof: 196, cabin: [-214, -206, 62, 88], wheel: 45, doors: 2 },
  pickup: { length: 530, belt: 122, roof: 184, cabin: [-84, -70, 66, 128], wheel: 43, doors: 1 },
  hatchback: { length: 390, belt: 95, roof: 149, cabin: [-188, -142, 20, 102], wheel: 31, doors: 2 },
  coupe: { length: 450, belt: 88, roof: 128, cabin: [-186, -78, 0, 84], wheel: 34, doors: 1 },
} as const;

export const carOf = (body: keyof typeof BODIES, colour: Colour) => car(BODIES[body], colour);

/**
 * The paint counts from the cab's own middle and underside, not from where x places it. Side
 * windows repeat every 95 from the rear end, with glass from 0.15 to 0.85 of each bay. Lengths
 * should be multiples of 95 to end on a whole bay: 190 gives two and the bus's 665 gives seven.
 */
function cab(x: number, colour: Colour, length = 190, height = 210): Thing {
  const paint: Paint = (along, y, z) => {
    const isFront = along > length / 2 - 8 && Math.abs(z) < 92;
    const isWindow =
      (isFront ||
        (Math.abs(z) > 100 &&
          phase(along + length / 2, 95) > 0.15 &&
          phase(along + length / 2, 95) < 0.85)) &&
      y > height * 0.52 &&
      y < height * 0.86;
    return isWindow ? GLASS : isFront && y > 25 && y < 55 ? (Math.abs(z) > 62 ? WHITE : BLACK) : colour;
  };
  return glossy(0.8, box([length, height, 215], paint, [x, 55, 0], 22));
}

/**
 * The cab covers x from 135 to 325, so a load has to end before 135. The 420 long box of the box
 * truck, centred on -85, ends at 125 and leaves a gap of 10.
 */
const lorry = (colour: Colour, load: Thing): Thing => [
  cab(230, colour),
  box([600, 25, 150], BLACK, [10, 60, 0]),
  load,
  axles([-170, 215], 48, 108),
];

/**
 * Each rod crosses the whole wheel, so seven of them show as fourteen spokes. At 26 degrees apart
 * they fill close to half a turn, which is enough.
 */
const thinWheel = (x: number, radius: number): Thing =>
  at(
    [x, radius + 2, 0],
    ring(radius, 2.2, BLACK),
    ring(radius - 3, 1, STEEL),
    times(7, (spoke) => leaning(spoke * 26, rod(0.25, STEEL, [0, 3 - radius, 0], [0, radius - 3, 0]))),
  );

/**
 * The rear hub and the fork's lower end use x = 52 and radius + 2, the same as thinWheel's centre,
 * so the frame meets the wheels at either size. Crank, seat and head stay put when the radius
 * changes.
 */
function bicycle(colour: Colour, radius: number): Thing {
  const [rear, crank, seat, head]: [Point, Point, Point, Point] = [
    [-52, radius + 2, 0],
    [-8, 28, 0],
    [-24, 78, 0],
    [38, 84, 0],
  ];
  return [
    pair(thinWheel(52, radius)),
    glossy(
      0.8,
      rod(2, colour, rear, seat, crank, rear),
      rod(2.4, colour, seat, head, crank),
      rod(1.8, colour, [52, radius + 2, 0], head),
    ),
    rod(1.4, STEEL, seat, [-28, 94, 0]),
    ball([13, 3, 7], BLACK, [-29, 96, 0]),
    rod(1.5, BLACK, head, [37, 98, 0], [37, 98, 28], [37, 98, -28]),
    disc(9, 3, CHARCOAL, crank),
  ];
}

const handlebar = (x: number, y: number) => [
  rod(2, BLACK, [x, y, -34], [x, y, 34]),
  ball([6, 8, 8], WHITE, [x + 13, y - 8, 0]),
];

/**
 * The sections are percentages of the length, so a longer boat also grows wider and deeper. At 600
 * the hull runs from -300 to 312 and its lowest point is y = -60, below the origin. Colour reaches
 * up to 4 per cent, here y = 24, with white above.
 */
function boat(length: number, colour: Colour): Thing {
  const paint: Paint = (_x, y) => (y < length * 0.04 ? colour : WHITE);
  const sections: Section[] = [
    [-50, -9, 9, 14],
    [0, -10, 10, 16],
    [32, -6, 12, 10],
    [52, 10, 14, 0.5],
  ];
  return glossy(
    0.7,
    hull(
      sections.map((section) => section.map((size) => (size * length) / 100) as unknown as Section),
      paint,
      6,
    ),
  );
}

/**
 * Not exported, because these builders ignore isFromLeft and leave the turning to STREET. A new
 * entry here should face right like the others.
 */
const VEHICLES: Subjects = {
  sedan: (look) => carOf("sedan", look.colour(LACQUERS)),
  suv: (look) => [carOf("suv", look.colour(LACQUERS)), bothSides(box([170, 4, 4], CHARCOAL, [-75, 171, 52]))],
  // The spare wheel is turned to face backwards. It spans x from -239 to -217, so it touches the
  // tail at -220, and its centre is at 102, since wheel adds its radius of 40 to the 62 given.
  offroader: (look) => [
    carOf("offroader", look.colour(LACQUERS)),
    at([-228, 62, 0], turned(90, wheel(40, 22))),
  ],
  // The black panel reaches y = 126, just above the body's top of 124 at the rear axle, so it
  // shows as an open load bed behind the short cabin.
  pickup: (look) => [carOf("pickup", look.colour(LACQUERS)), box([158, 6, 150], BLACK, [-170, 120, 0])],
  hatchback: (look) => carOf("hatchback", look.colour(LACQUERS)),
  coupe: (look) => carOf("coupe", look.colour(LACQUERS)),
  "box-truck": (look) =>
    lorry(look.colour([WHITE, BLUE, STEEL]), box([420, 225, 220], seams(WHITE, 105, 0.02), [-85, 90, 0])),
  "dump-truck": (look) =>
    lorry(look.colour([WHITE, BLUE]), box([410, 110, 220], seams(YELLOW, 68, 0.1), [-85, 95, 0])),
  "crane-truck": (look) =>
    lorry(look.colour(LACQUERS), [
      box([350, 60, 220], seams(GREY, 70), [-115, 90, 0]),
      rod([20, 11], RED, [95, 90, 0], [95, 310, 0], [-70, 380, 0], [-250, 330, 0]),
    ]),
  bus: (look) => [cab(0, look.colour([WHITE, CREAM, STEEL]), 665, 205), axles([-190, 215], 44, 110)],
  // Rear wheels and mudguards share x = -85 and z = 72. The wheels are 144 high and the guards
  // start at 152, so a larger wheel needs higher guards.
  tractor: () => [
    glossy(
      0.7,
      box([190, 70, 75], RED, [65, 75, 0], 14),
      bothSides(box([120, 14, 50], RED, [-85, 152, 72], 7)),
    ),
    box([260, 40, 60], CHARCOAL, [10, 50, 0]),
    box([14, 55, 50], BLACK, [-110, 110, 0], 6),
    rod(4, BLACK, [110, 140, 20], [110, 215, 20]),
    at([-40, 165, 0], turned(90, ring(18, 2, BLACK))),
    bothSides(at([-85, 0, 72], wheel(72, 44, RED)), at([115, 0, 62], wheel(42, 26, RED))),
  ],
  // The fork rods start at y = 31, the hub height of wheels with that radius, and end at y = 104,
  // where the handlebar is placed. These numbers have to change together.
  motorcycle: (look) => {
    const colour = look.colour(LACQUERS);
    return [
      pair(at([72, 0, 0], wheel(31, 14))),
      glossy(
        1,
        ball([30, 15, 16], colour, [14, 86, 0]),
        slab([-98, 96, -30, 68, -20, 80, -60, 90], 22, colour),
        slab([30, 55, 60, 72, 66, 96, 40, 100], 28, colour),
      ),
      box([50, 40, 30], courses(CHARCOAL, 5, 0.4), [2, 26, 0], 8),
      ball([28, 6, 14], BLACK, [-36, 86, 0]),
      bothSides(rod(2.5, STEEL, [72, 31, 10], [44, 104, 10]), rod(3, BLACK, [-72, 31, 10], [-10, 42, 10])),
      glossy(1, rod([3, 6], STEEL, [20, 26, 18], [-40, 28, 19], [-85, 50, 19])),
      handlebar(46, 104),
    ];
  },
  scooter: (look) => {
    const colour = look.colour([CREAM, RED, 0x7fb3b0, WHITE, NAVY]);
    return [
      pair(at([62, 0, 0], wheel(22, 12))),
      glossy(
        1,
        ball([46, 25, 25], colour, [-48, 48, 0]),
        box([70, 9, 42], colour, [8, 20, 0], 4),
        at([40, 24, 0], leaning(6, box([12, 76, 46], colour, [0, 0, 0], 6))),
        ball([25, 12, 11], colour, [62, 43, 0]),
      ),
      box([68, 12, 28], LEATHER, [-42, 69, 0], 6),
      handlebar(30, 106),
    ];
  },
  bicycle: (look) => bicycle(look.colour(LACQUERS), 34),
  "small-bicycle": (look) => bicycle(look.colour([RED, BLUE, YELLOW]), 25),
  "city-bicycle": (look) => [
    bicycle(look.colour([CREAM, GREEN, 0x7fb3b0]), 34),
    box([26, 20, 32], courses(OAK, 3, 0.4), [57, 76, 0], 3),
  ],
};

/** Those that the camera sees from the left are turned round, so that a cover always shows the front. */
export const STREET: Subjects = Object.fromEntries(
  Object.entries(VEHICLES).map(([name, build]) => [
    name,
    (look: Look) => (look.isFromLeft ? turned(180, build(look)) : build(look)),
  ]),
);

export const SEA: Subjects = {
  "fishing-boat": (look) => [
    boat(600, look.colour([BLUE, RED, GREEN])),
    box([90, 80, 90], (_x, y) => (y > 45 ? GLASS : WHITE), [0, 55, 0], 8),
    box([50, 70, 36], CHARCOAL, [-320, 35, 0], 14),
  ],
  // Both sails keep clear of the mast at x = 90: the rear one ends at 75 and the front one starts
  // at 110, while the mast is 7 in radius.
  yacht: () => [
    boat(1100, NAVY),
    box([400, 55, 200], (_x, y) => (y > 20 && y < 38 ? GLASS : WHITE), [0, 100, 0], 24),
    rod(7, STEEL, [90, 100, 0], [90, 1150, 0]),
    slab([75, 230, 75, 1120, -420, 230], 4, WHITE),
    slab([110, 1000, 110, 190, 530, 170], 4, CREAM),
  ],
  "jet-ski": (look) => [
    boat(300, BLACK),
    glossy(1, ball([70, 30, 32], look.colour([YELLOW, RED, BLUE]), [40, 42, 0])),
    box([120, 34, 40], BLACK, [-60, 28, 0], 16),
    handlebar(15, 84),
  ],
  "paddle-board": (look) => [
    ball(
      [160, 9, 40],
      (_x, _y, z) => (Math.abs(z) < 16 ? WHITE : look.colour([BLUE, YELLOW, 0x2c9aa0])),
      [0, 3, 0],
    ),
    rod(2, BLACK, [-80, 14, -20], [60, 14, 15]),
    ball([24, 2, 10], BLACK, [76, 14, 19]),
  ],
};
