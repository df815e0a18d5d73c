/*
 * Models phones, computers, consoles, cameras and other devices, most of them small enough to
 * stand on a table. Thin layers placed fractions of a unit in front of each other do most of the
 * work: casing, black border, lit picture, cut-out. A shared screen helper paints the pictures,
 * and the television and clock face builders are exported for rooms and belongings. Some values
 * are built while the module loads, so the helpers they call, and the constants named directly in
 * the subject table, have to be defined above them.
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
  GLASS,
  GREEN,
  GREY,
  LEATHER,
  landscape,
  NAVY,
  noise,
  phase,
  RED,
  STEEL,
  seams,
  WALNUT,
  WHITE,
  wood,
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
  leaning,
  type Paint,
  type Point,
  pair,
  ring,
  rod,
  row,
  type Thing,
  tablet,
  tilted,
  times,
  turned,
} from "../shapes.ts";
import { type Look, pick, type Subjects } from "./types.ts";

/**
 * The picture is only 0.1 thick and its place gives the middle of the lower edge, so callers must
 * set z slightly in front of the casing or it would vanish inside. The height goes to both the
 * tablet and the landscape, which keeps the two in step.
 */
const screen = (width: number, height: number, variant: number, place: Point, radius = 0.2) =>
  glossy(LIT, tablet([width, height, 0.1], landscape(height, variant), place, radius));

/** Its screen, its back or both, alone or before its box. */
function handset(
  { colour, variant }: Look,
  [width, height]: readonly [number, number],
  lenses: number,
): Thing {
  // Every third variant has squarer corners; all layers reuse this radius so that their outlines
  // match.
  const radius = variant % 3 === 0 ? 0.5 : 1.1;
  const shell = glossy(0.7, tablet([width, height, 0.8], colour(CASINGS), [0, 0, 0], radius));
  // Odd variants line the lenses up in one column 1.7 apart; even ones zigzag, moving 1.5 across
  // on every second lens and 0.85 down each time. Within handset this name hides the module's own
  // lens builder.
  const lens = (index: number): Point =>
    variant % 2
      ? [1.3 - width / 2, height - 1.4 - index * 1.7, 0.4]
      : [1.3 - width / 2 + (index % 2) * 1.5, height - 1.3 - index * 0.85, 0.4];
  // The black disc is 0.05 deeper than the grey one behind it, so it shows in front and leaves a
  // grey rim. The back uses the same shell as the front, with lenses in place of a screen.
  const back = [
    shell,
    glossy(
      1,
      times(lenses, (index) => [disc(0.7, 0.2, GREY, lens(index)), disc(0.52, 0.25, BLACK, lens(index))]),
    ),
  ];
  // Each layer's face lies 0.05 ahead of the one before: 0.4 for the shell, then 0.45, 0.5 and
  // 0.55. The last is the camera cut-out, a small dot on odd variants and a wide bar on even ones.
  const front = [
    shell,
    tablet([width - 0.15, height - 0.15, 0.1], BLACK, [0, 0.07, 0.4], radius),
    screen(width - 0.6, height - 0.6, variant, [0, 0.3, 0.45], radius * 0.8),
    tablet([variant % 2 ? 0.4 : 2, 0.45, 0.1], BLACK, [0, height - 1.1, 0.5], 0.2),
  ];
  // x counts in widths of the device, so the same arrangement suits a phone and a tablet. Offsets
  // of 0.52 and -0.52 leave a gap of 0.04 widths between two.
  const standing = (side: Thing, x: number, z = 0) => at([width * x, 0, z], tilted(-9, side));
  // Stands behind the device, and its printed picture uses variant + 1 so that it is asked for
  // separately from the one on the screen.
  const carton = at(
    [-width * 0.55, 0, -4.5],
    box([width * 1.25, height * 1.12, 3], WHITE, [0, 0, 0], 0.2),
    tablet(
      [width * 0.7, height * 0.7, 0.1],
      landscape(height * 0.7, variant + 1),
      [0, height * 0.2, 1.55],
      radius,
    ),
  );
  // The arrangement changes once in three variants, while corners and lenses go by remainders, so
  // the traits mix. Variant 7 has round corners and a lens column, and takes entry 2: back on the
  // right, front on the left.
  return pick(
    [
      [standing(front, 0.52, 1), standing(back, -0.52, -1)],
      [standing(front, 0.3, 1), carton],
      [standing(back, 0.56, 1), standing(front, -0.56, -1)],
      standing(front, 0),
      [standing(back, 0.3, 1), carton],
    ],
    Math.floor(variant / 3),
  );
}

/** Half open, as it stands on a table. */
const flipPhone = ({ colour, variant }: Look): Thing =>
  [-90, -18].map((degrees) =>
    at(
      [0, 0.5, 0],
      tilted(
        degrees,
        at(
          [0, degrees === -90 ? -8.2 : 0, 0],
          glossy(0.7, tablet([7.2, 8.2, 0.7], colour(CASINGS), [0, 0, 0], 0.7)),
          screen(6.6, 7.8, variant, [0, 0.2, 0.4], 0.5),
        ),
      ),
    ),
  );

/**
 * Keys repeat every 1.9 units. The first 16% of each step, about 0.3, shows the casing as a gap
 * and leaves keys 1.6 wide.
 */
const keys =
  (colour: Colour): Paint =>
  (x, _y, z) =>
    phase(x, 1.9) > 0.16 && phase(z, 1.9) > 0.16 ? BLACK : colour;

function laptop({ colour, variant }: Look): Thing {
  const shell = colour([STEEL, CHARCOAL, BLACK, GREY, 0xcfc4b4]);
  // Shell, border and screen of the lid share one tilt, so they open together, by 12, 16 or 20
  // degrees. The lid turns about its lower edge near the back and starts at y = 1, slightly inside
  // the base, whose top is at 1.2.
  return [
    glossy(0.5, box([32, 1.2, 22], shell, [0, 0, 0], 0.6)),
    box([27, 0.1, 9.5], keys(shell), [0, 1.2, -3.5]),
    box([11, 0.05, 6.5], darker(shell, 0.12), [0, 1.2, 6.5]),
    at(
      [0, 1, -10.8],
      tilted(
        -12 - 4 * (variant % 3),
        tablet([32, 21, 0.5], shell),
        tablet([31.4, 20.4, 0.1], BLACK, [0, 0.3, 0.25]),
        screen(30, 18.6, variant, [0, 1.4, 0.35]),
      ),
    ),
  ];
}

export function television(width: number, variant: number): Thing {
  // Every measure of the set follows from its width: at 100 the panel is 57 high and hangs 7 above
  // the surface.
  const [height, lift] = [width * 0.57, width * 0.07];
  // Odd variants stand on a central foot, even ones on splayed legs near the ends. The legs start
  // at lift + 1, inside the panel, so they do not come loose from it.
  const foot =
    variant % 2
      ? [box([width * 0.3, 1, width * 0.18], CHARCOAL), box([width * 0.06, lift, 2], CHARCOAL)]
      : pair(bothSides(rod(0.7, CHARCOAL, [width * 0.38, lift + 1, 0], [width * 0.4, 0.5, 9])));
  // The screen is 2.4 lower than the panel but raised by 1.4, which leaves a border of 1.4 below
  // and 1 above.
  return [
    foot,
    box([width, height, 2.5], BLACK, [0, lift, 0]),
    screen(width - 2, height - 2.4, variant, [0, lift + 1.4, 1.3]),
  ];
}

/**
 * A single shared value, used as a subject of its own and in front of the computer. Calling keys
 * here at load time is why keys must be defined earlier.
 */
const keyboard = [
  box([44, 2, 14], CHARCOAL, [0, 0, 0], 0.8),
  box([42, 0.4, 11.4], keys(GREY), [0, 2, 0]),
  ball([3.2, 2.2, 5.5], BLACK, [31, 1.2, 0]),
];

/**
 * Sticks and buttons start at y = 4, the top of the body, which is 3.4 high and raised by 0.6.
 */
const controller = (colour: Colour): Thing => [
  box([13, 3.4, 6], colour, [0, 0.6, 0], 1.7),
  pair(
    ball([2.6, 2, 5], colour, [5.6, 2, 2.6]),
    cylinder(1, 1.2, BLACK, [2.4, 4, 1.2]),
    cylinder(1.3, 0.3, GREY, [4.6, 4, -1]),
  ),
];

/**
 * The barrel runs forward from place by length, so place belongs on the front of whatever holds
 * it. The glass is 0.05 longer than the barrel; with equal lengths the two faces would coincide.
 */
const lens = (radius: number, length: number, place: Point) => [
  disc(radius, length, courses(BLACK, 1.3, 0.3), place),
  glossy(1, disc(radius * 0.75, length + 0.05, 0x1f3550, place)),
  ring(radius * 0.9, 0.12, STEEL, [place[0], place[1], place[2] + length]),
];

/**
 * The strap is six thin rings side by side, spread evenly from -0.9 to 0.9 and turned to face
 * sideways. With a radius of 3 and a thickness of 0.3, a centre at 3.3 makes it just touch the
 * table. The face is given relative to that same height.
 */
function wristwatch(band: Colour, face: Thing): Thing {
  return [
    at(
      [0, 3.3, -2.7],
      turned(
        90,
        times(6, (strand) => ring(3, 0.3, band, [0, 0, strand * 0.36 - 0.9])),
      ),
    ),
    at([0, 3.3, 0], face),
  ];
}

/**
 * Everything is a share of the radius, so the same face suits a watch of 2.2 and a clock of 12.
 * Marks and hands start from the centre line and are leaned into place. The long hand lies 60
 * degrees clockwise, ten minutes; the short one 55 the other way, or 305 clockwise, which at 30
 * degrees an hour is ten past ten.
 */
export const dial = (radius: number, rim: Colour, face: Colour): Thing => [
  glossy(1, disc(radius, radius * 0.4, rim)),
  at(
    [0, 0, radius * 0.4],
    disc(radius * 0.86, 0.05, face),
    times(12, (hour) =>
      leaning(hour * 30, box([radius * 0.05, radius * 0.14, 0.2], rim, [0, radius * 0.66, 0])),
    ),
    leaning(55, box([radius * 0.07, radius * 0.48, 0.3], rim)),
    leaning(-60, box([radius * 0.05, radius * 0.7, 0.3], rim)),
  ),
];

/**
 * Each turn is shifted and raised by 0.3, so the coil looks loosely wound instead of being three
 * rings in one place.
 */
const cable = (colour: Colour, x: number) =>
  times(3, (turn) => at([x + turn * 0.3, 0.3 + turn * 0.3, 0], tilted(90, ring(4, 0.2, colour))));
const mesh =
  (colour: Colour): Paint =>
  (x, y) =>
    darker(colour, 0.35 * noise(x * 3, y * 3));

export const TABLE: Subjects = {
  // Lens count changes every two variants: 0 and 1 have two, 2 and 3 have three. Each count
  // therefore occurs with both lens layouts, which alternate by odd and even.
  phone: (look) => handset(look, [7.3, 15.2], 2 + (Math.floor(look.variant / 2) % 2)),
  "flip-phone": flipPhone,
  tablet: (look) => handset(look, [17.5, 24.5], 1),
  "smart-watch": ({ colour, variant }) =>
    wristwatch(colour(CASINGS), [
      glossy(1, tablet([3.8, 4.4, 1.1], CHARCOAL, [0, -2.2, 0.4])),
      screen(3.2, 3.8, variant, [0, -1.9, 1], 0.8),
    ]),
  "round-watch": (look) =>
    wristwatch(
      look.colour([BLACK, LEATHER, STEEL, NAVY]),
      dial(2.2, STEEL, pick([BLACK, NAVY, GREEN], look.variant)),
    ),
  "phone-case": () =>
    tilted(
      -12,
      glossy(
        1,
        tablet([7.6, 15.2, 1], 0xd5dee4),
        ring(2.4, 0.18, WHITE, [0, 7.4, 0.5]),
        tablet([3.4, 3.4, 1.2], GREY, [-1.7, 11.4, 0], 0.8),
      ),
    ),
  charger: (look) => [
    box([5, 3, 5.5], look.colour([WHITE, BLACK]), [0, 0, 0], 0.7),
    pair(rod(0.2, STEEL, [0.9, 1.5, 2], [0.9, 1.5, 4.6])),
    cable(look.colour([WHITE, BLACK]), 8),
  ],
  "power-bank": (look) => [
    box([14, 2.6, 7], look.colour(CASINGS), [0, 0, 0], 1),
    row(3, 2.6, () => box([1.3, 0.5, 0.2], BLACK, [0, 1, 3.5])),
    cable(WHITE, 12),
  ],
  "phone-stand": ({ variant }) => [
    cylinder(5.5, 1, CHARCOAL),
    rod(0.6, STEEL, [0, 0, -2], [0, 10, -2]),
    at(
      [0, 4, 1],
      tilted(-18, tablet([7.2, 14.6, 0.8], BLACK), screen(6.6, 14, variant, [0, 0.3, 0.45], 0.8)),
    ),
  ],
  "sim-card": (look) =>
    tilted(
      -35,
      tablet([8.5, 5.4, 0.1], look.colour([RED, BLUE, 0x2c9aa0]), [0, 0, 0], 0.4),
      tablet([2.6, 1.7, 0.14], WHITE, [-2, 1.9, 0], 0.2),
      tablet([1.3, 1.1, 0.2], seams(BRASS, 0.45, 0.12), [-2.3, 2.2, 0], 0.2),
    ),
  laptop,
  // The tower is centred at x = 46 and 21 wide, so it begins at 35.5, past the keyboard and the
  // mouse beside it. The fan rings lie on its front at z = 21, with centres at 9, 22 and 35.
  computer: ({ colour, variant }) => [
    television(58, variant),
    at([0, 0, 24], keyboard),
    box([21, 45, 42], colour([BLACK, WHITE, CHARCOAL]), [46, 0, 0], 1),
    glossy(
      LIT,
      times(3, (fan) => ring(5, 0.4, 0x57b4e6, [46, 9 + fan * 13, 21])),
    ),
  ],
  // variant * 2 + 1 is odd for any whole variant, so a monitor always gets the central foot, while
  // its picture still changes.
  monitor: ({ variant }) => television(62, variant * 2 + 1),
  keyboard: () => keyboard,
  // The sheet reaches from z = 15 to 31 and so starts inside the casing, which ends at 17; it
  // looks as if it is coming out of the black slot.
  printer: () => [
    box([42, 24, 34], WHITE, [0, 0, 0], 2),
    box([30, 1, 22], CHARCOAL, [0, 24, 0]),
    box([30, 5, 1], BLACK, [0, 9, 17]),
    box([21, 0.6, 16], 0xffffff, [0, 9.5, 23]),
    box([7, 3, 1], GLASS, [14, 18, 17]),
  ],
  headphones: (look) => [
    ring(8, 0.9, look.colour([BLACK, CREAM]), [0, 10, 0]),
    pair(ball([3, 5, 4.3], look.colour([BLACK, CREAM]), [6.2, 5, 0])),
  ],
  earbuds: () =>
    glossy(
      1,
      box([6, 4.6, 2.3], courses(WHITE, 3.3, 0.02), [0, 0, 0], 1.1),
      pair(ball([1.1, 0.9, 0.9], WHITE, [4.8, 3.1, 1]), rod(0.35, WHITE, [5.2, 3, 1.3], [5.2, 0.3, 1.3])),
    ),
  "portable-speaker": (look) => [
    box([22, 9.5, 9.5], mesh(look.colour([BLUE, RED, CHARCOAL, GREEN])), [0, 0, 0], 4.5),
    box([3.4, 2, 0.3], 0xe2622b, [0, 3.8, 4.7]),
  ],
  "home-speaker": () => [
    box([35, 20, 18], BLACK, [0, 0, 0], 1.6),
    box([31, 16, 0.4], mesh(0x776c5c), [0, 2, 9]),
    box([31, 0.8, 0.6], BRASS, [0, 2, 9]),
    row(3, 5, () => cylinder(1, 1.2, BRASS, [0, 20, 3])),
  ],
  // The label is 0.1 taller than the record, or it would be hidden in it. The arm ends about 14.2
  // from the record's centre, just within its radius of 15, and slightly above the surface.
  turntable: () => [
    box([44, 8, 35], wood(WALNUT)),
    glossy(1, cylinder(15, 1.5, BLACK, [-4, 8, 0], 36)),
    cylinder(5, 1.6, RED, [-4, 8, 0]),
    rod(0.4, STEEL, [17, 8, -12], [17, 11, -12], [14, 11, 4], [7, 10, 9]),
  ],
  "white-console": () => [
    box([7, 36, 24], BLACK, [0, 1, 0], 2),
    pair(box([1.6, 39, 26], WHITE, [4.4, 0, 0], 0.8)),
    pair(at([17, 0, 12], controller(WHITE))),
  ],
  "tower-console": () => [
    box([15, 30, 15], BLACK, [0, 0, 0], 0.5),
    cylinder(6, 0.1, GREEN, [0, 30, 0]),
    at([19, 0, 6], controller(CHARCOAL)),
  ],
  "flat-console": () => [
    box([27, 4.5, 28], courses(BLACK, 2.2, 0.2), [0, 0, 0], 1),
    at([4, 0, 23], controller(CHARCOAL)),
    times(5, (game) => box([13.5, 1.3, 17], BLUE, [24, game * 1.4, noise(game)])),
  ],
  "handheld-console": ({ variant }) =>
    tilted(
      -20,
      tablet([24, 10, 1.4], (x) => (x < -8.7 ? 0x1aa6d6 : x > 8.7 ? 0xe8483f : BLACK), [0, 0, 0], 2.4),
      screen(15.6, 8.6, variant, [0, 0.7, 0.75]),
      pair(disc(0.8, 1.4, BLACK, [10.3, 6, 0])),
    ),
  // The lens starts at z = 2.5, the front of the 5 deep body.
  camera: () => [
    box([12.5, 8, 5], BLACK, [0, 0, 0], 1),
    box([3.6, 7.6, 7], mesh(CHARCOAL), [-4.6, 0, 1], 1.5),
    box([4, 2.6, 4.6], BLACK, [1, 7.4, 0], 1),
    cylinder(1, 0.8, GREY, [-3.5, 8, 0]),
    lens(3.2, 6, [1, 3.8, 2.5]),
  ],
  "action-camera": ({ variant }) => [
    box([7, 5, 3], CHARCOAL, [0, 0, 0], 0.6),
    box([3, 3, 0.8], BLACK, [1.8, 1.8, 1.6], 0.4),
    lens(1, 0.3, [1.8, 3.3, 2]),
    screen(2.6, 2.6, variant, [-1.7, 1.8, 1.55]),
  ],
  // The centre height equals the radius of 3.5, so the barrel rests on the table.
  lens: () => lens(3.5, 6, [0, 3.5, 0]),
  gimbal: ({ variant }) => [
    around(3, rod(0.5, BLACK, [0, 3, 0], [6, 0.4, 0])),
    rod(1.6, CHARCOAL, [0, 3, 0], [0, 15, 0]),
    rod(0.9, CHARCOAL, [0, 15, 0], [4, 19, -2], [0, 24, -2]),
    tablet([15, 7.2, 0.8], BLACK, [0, 20, 0]),
    screen(14.4, 6.6, variant, [0, 20.3, 0.45], 0.8),
  ],
  "car-screen": ({ variant }) => [
    box([18, 10, 8], GREY, [0, 1, -4]),
    tablet([23, 13.5, 1], BLACK),
    screen(21, 11.8, variant, [0, 0.9, 0.55]),
    at([17, 0, 2], box([3, 3, 3], BLACK), lens(0.9, 0.4, [0, 1.5, 1.5])),
  ],
};
