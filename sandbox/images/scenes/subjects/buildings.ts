/*
 * Composes buildings, plots of land and furnished rooms from a few structural helpers and from the
 * furniture, appliance and electronics builders of the neighbouring modules. The look drives
 * everything: its colour function chooses materials, while remainders, shifts and divisions of its
 * variant number choose sizes and optional parts, so that features change at different rates.
 * Windows, shop goods and furrows are painted on plain boxes instead of being modelled. Heights
 * are stacked by hand from the storey height and the thickness of the slab on top of each block,
 * so roofs and upper parts have to add up both.
 */
import {
  BLACK,
  BLUE,
  CHARCOAL,
  CLAY,
  CREAM,
  courses,
  darker,
  FABRICS,
  foliage,
  GLASS,
  GREEN,
  GREY,
  LEAF,
  mix,
  NAVY,
  noise,
  OAK,
  phase,
  RED,
  STEEL,
  WALNUT,
  WHITE,
  WOODS,
  wood,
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
  type Paint,
  type Point,
  pair,
  ring,
  rod,
  row,
  scaled,
  slab,
  type Thing,
  tilted,
  times,
  turned,
} from "../shapes.ts";
import { cooker, fridge } from "./appliances.ts";
import { television } from "./electronics.ts";
import {
  bed,
  cabinet,
  carpet,
  cornerSofa,
  diningSet,
  floorLamp,
  painting,
  plant,
  sofa,
  table,
} from "./furniture.ts";
import { type Look, pick, type Subjects } from "./types.ts";

const STONES = [0xe3d5b8, 0xeae6dc, 0xd8bf9a, 0xc98f6b, 0xcfc9bf, 0xe6cdb4, 0xa9b7bd, 0xe2bd72];
/**
 * Storey height in centimetres, given that three metres are 300 units. Windows, balconies and most
 * roofs are derived from it, but the warehouse uses its own fixed height of 620.
 */
const FLOOR = 310;

/**
 * All sizes scale with height. Different noise seeds for radius and each direction keep the
 * crown's balls from growing and shifting in step. For a height of 330 the trunk ends at 198,
 * within the 172 to 271 range of ball centres, if noise stays between 0 and 1.
 */
export const tree = (height: number, variant: number, leaf: Colour = LEAF): Thing => [
  rod([height / 22, height / 34], WALNUT, [0, 0, 0], [0, height * 0.6, 0]),
  times(6, (index) =>
    ball(height * (0.17 + 0.08 * noise(index, variant)), foliage(leaf, height / 45), [
      height * 0.44 * (noise(index, variant + 1) - 0.5),
      height * (0.52 + 0.3 * noise(index, variant + 2)),
      height * 0.3 * (noise(index, variant + 3) - 0.5),
    ]),
  ),
];

/** Walls with a window every three metres on each floor. */
export function block([width, floors, depth]: Point, stone: Colour, windowShare = 0.5): Thing {
  const paint: Paint = (x, y, z) => {
    // Decides whether the point is on the front or back, where bays run along x, or on a side,
    // where they run along z. Adding half the length starts the bays at the corner, and
    // subtracting 0.5 puts zero in the middle of a bay: with width 1500, x = -600 gives 150 / 300
    // - 0.5 = 0.
    const along = phase(Math.abs(z) > depth / 2 - 12 ? x + width / 2 : z + depth / 2, 300) - 0.5;
    const up = phase(y, FLOOR);
    // Wall wins over window here. Glass spans the middle 60% of a storey, from 62 to 248 of 310,
    // and windowShare of a bay's width, so 0.5 gives panes 150 wide.
    if (y > floors * FLOOR - 12 || Math.abs(along) > windowShare / 2 || up < 0.2 || up > 0.8) {
      return darker(stone, 0.06 * noise((x + z) / 60, y / 30));
    }
    // The white bar in the middle of a window is about 7 units wide, from 2 x 0.012 x 300. The
    // glass lightens towards the top of each storey.
    return Math.abs(along) < 0.012 ? WHITE : mix(GLASS, 0x8fb0c8, 0.5 * up + 0.3 * noise(x / 300, y / FLOOR));
  };
  // The closing slab is 24 thick and sticks out 25 on each side. Whatever stands on a block must
  // therefore start at floors * FLOOR + 24.
  return [
    box([width, floors * FLOOR, depth], paint),
    box([width + 50, 24, depth + 50], darker(stone, 0.08), [0, floors * FLOOR, 0]),
  ];
}

/**
 * The place marks the middle of a slab 150 deep. Callers put it 70 in front of the wall, so its
 * back edge sinks 5 into the building and no gap shows. The parapet ends flush with the front
 * edge.
 */
const balcony = (width: number, place: Point, parapet: Colour = 0x9dbcc6): Thing =>
  at(place, box([width, 24, 150], WHITE), box([width, 80, 8], parapet, [0, 24, 71]));

/**
 * Draws a triangle and stretches it along the depth, with eaves of 70 at the sides and 60 at front
 * and back. The ridge rises by the width without eaves times the pitch, so 900 at 0.24 gives 216.
 */
const roof = (width: number, depth: number, y: number, colour: Colour, pitch = 0.24) =>
  slab([-width / 2 - 70, y, width / 2 + 70, y, 0, y + width * pitch], depth + 120, colour);

function flats(floors: number, { colour, variant }: Look): Thing {
  const width = 1500 + 300 * (variant % 3);
  const parapet = pick([0x9dbcc6, WHITE, WALNUT, CHARCOAL, 0x55705c], variant);
  // The ground floor gets no balcony, hence floors - 1 of them starting one storey up. Variant 4
  // from the town table, for example, has 3 floors and width 1800, takes window share 0.55 since 4
  // >> 2 is 1, carries one wide balcony per floor because it is even, and gets a pitched roof
  // because 4 % 3 is not 0.
  return [
    block([width, floors, 1200], colour(STONES), pick([0.4, 0.55, 0.8], variant >> 2)),
    times(floors - 1, (floor) =>
      variant % 2
        ? pair(balcony(520, [width / 2 - 300, FLOOR * (floor + 1), 670], parapet))
        : balcony(width - 100, [0, FLOOR * (floor + 1), 670], parapet),
    ),
    floors < 5 && variant % 3 ? roof(width, 1200, floors * FLOOR + 24, CLAY, 0.16) : [],
  ];
}

/**
 * Meant to be centred on the wall plane: both callers pass 450, half of their 900 deep block, so 7
 * of its 14 units stand out.
 */
const door = (z: number) => box([130, 240, 14], wood(WALNUT), [0, 0, z]);

function shop(colour: Colour, look: Look): Thing {
  // Black posts come every 175 units. Below 190 the pane shows shelves 48 apart, with coloured
  // goods in the upper 60% of each: y = 30 gives a phase of 0.63 and shows goods, y = 10 gives
  // 0.21 and shows glass.
  const front: Paint = (x, y) =>
    phase(x, 175) < 0.05
      ? BLACK
      : y < 190 && phase(y, 48) > 0.4
        ? mix(GLASS, pick([RED, YELLOW, WHITE, GREEN], Math.floor(9 * noise(x / 22, y / 48))), 0.45)
        : GLASS;
  // The front is a separate box reaching 10 units out of the wall, so it covers the block's own
  // ground-floor windows. The awning is an upright striped board tilted 22 degrees past the
  // horizontal.
  return [
    block([900, 2, 600], look.colour(STONES)),
    box([720, 260, 20], front, [0, 0, 300]),
    at(
      [0, 290, 300],
      tilted(
        112,
        box([780, 150, 6], (x) => (phase(x, 80) < 0.5 ? colour : WHITE)),
      ),
    ),
    pair(at([410, 0, 380], plant(150))),
  ];
}

export const TOWN: Subjects = {
  flats: (look) => flats(3 + (look.variant % 4), look),
  // Six floors matter here: flats puts a pitched roof only on buildings under five floors, so the
  // upper block gets a flat slab to stand on, at 6 * FLOOR + 24.
  penthouse: (look) => [flats(6, look), at([0, 6 * FLOOR + 24, -100], block([1200, 1, 600], WHITE, 0.9))],
  // A window share of 0.92 leaves wall strips just 24 wide between the panes of neighbouring bays.
  offices: (look) => block([1800, 5 + (look.variant % 3), 1200], look.colour([STEEL, GREY, WHITE]), 0.92),
  shop: (look) => shop(pick([RED, GREEN, NAVY], look.variant), look),
  restaurant: (look) => [
    shop(0x6a2228, look),
    at(
      [0, 0, 520],
      row(2, 340, () => diningSet(WALNUT, CREAM)),
    ),
  ],
  // The hatch is painted on the front alone, which the z > 100 test picks out of a box 110 deep on
  // either side. The counter lies at 100 to 106, right at the hatch's lower edge.
  kiosk: (look) => [
    box([300, 250, 220], (x, y, z) =>
      z > 100 && Math.abs(x) < 120 && y > 105 && y < 210
        ? GLASS
        : darker(look.colour([GREEN, WALNUT]), phase(x, 20) < 0.1 ? 0.3 : 0),
    ),
    box([350, 14, 320], CREAM, [0, 250, 30]),
    box([260, 6, 50], OAK, [0, 100, 130]),
  ],
  warehouse: ({ colour, variant }) => {
    const gates = 1 + (variant % 3);
    // Each further gate adds 600 of width and gates are 640 apart. With three, the outer gates
    // reach 880 from the middle while the wall reaches 1250.
    const width = 700 + 600 * gates;
    const gate = courses(pick([BLUE, RED, GREEN, YELLOW, CHARCOAL], variant), 110, 0.12);
    // Odd variants get a shallow pitched roof that starts at 620 itself, since this box has no
    // slab on top to add; the others get a flat dark edge.
    return [
      box([width, 620, 1400], colour([STEEL, CREAM, CLAY, WHITE, 0x7f93a3])),
      variant % 2 ? roof(width, 1400, 620, GREY, 0.1) : box([width + 40, 70, 1440], CHARCOAL, [0, 620, 0]),
      row(gates, 640, () => [
        box([480, 420, 20], gate, [0, 0, 700]),
        box([480, 70, 20], GLASS, [0, 480, 700]),
      ]),
    ];
  },
};

/**
 * Trees come in ready placed and must stay within the 3000 by 2200 ground. The olive grove's rows
 * at z = -680, 0 and 680 keep clear of the walls at 1100.
 */
const plot = (trees: Thing): Thing => [
  box([3000, 4, 2200], (x, _y, z) =>
    darker(mix(0x9a7b52, 0x7f8a4a, noise(x / 90, z / 140)), phase(z, 120) < 0.3 ? 0.15 : 0),
  ),
  bothSides(box([3000, 60, 45], foliage(0xc9bfa8, 30), [0, 0, 1100])),
  trees,
];

export const COUNTRY: Subjects = {
  // The wing is 600 wide and centred 1000 to one side, so it begins at 700 and overlaps the main
  // house, which ends at 750. The last part is either two trees or a pool, painted on a slab with
  // a paved edge 40 wide all round.
  villa: (look) => [
    block([1500, 2, 900], look.colour(STONES)),
    look.variant % 3 ? roof(1500, 900, 2 * FLOOR + 24, pick([CLAY, CLAY, CHARCOAL], look.variant >> 2)) : [],
    at([look.variant % 2 ? 1000 : -1000, 0, 100], block([600, 1, 900], look.colour(STONES), 0.8)),
    balcony(700, [0, FLOOR, 520]),
    door(450),
    look.variant % 5 < 2
      ? pair(at([520, 0, 800], tree(330, look.variant)))
      : box(
          [900, 8, 420],
          (x, _y, z) => (Math.abs(x) < 410 && Math.abs(z) < 170 ? 0x4db4cf : CREAM),
          [350, 0, 1000],
        ),
  ],
  // The number of floors is worked out twice, for the walls and for the roof's height, and both
  // must agree: 334 for one floor, 644 for two.
  chalet: (look) => [
    block([900, 1 + (look.variant % 2), 900], look.colour([OAK, 0xcfc9bf, 0x9a6b40])),
    roof(900, 900, (1 + (look.variant % 2)) * FLOOR + 24, pick([CLAY, CHARCOAL], look.variant >> 1)),
    door(450),
    box([1000, 20, 300], wood(OAK), [0, 0, 600]),
  ],
  land: ({ variant }) =>
    plot(times(2, (index) => at([2400 * noise(index, variant) - 1200, 0, -850], tree(480, variant + index)))),
  "olive-grove": ({ variant }) =>
    plot(
      times(3, (line) =>
        at(
          [0, 0, line * 680 - 680],
          row(4, 700, (index) => tree(380, variant + index + line, 0x74875a)),
        ),
      ),
    ),
};

/**
 * Multiplying by 1.618 and rounding down yields 0, 1, 3, 4, 6 and so on, so fabrics do not advance
 * in step with the variant. The step argument moves a second textile, such as the carpet, along
 * the list from the first.
 */
const fabric = ({ variant }: Look, step = 0) => pick(FABRICS, Math.floor(variant * 1.618) + step);
/**
 * Halving the variant holds a timber for two variants in a row, so it appears with both outcomes
 * of choices made by variant % 2.
 */
const timber = ({ variant }: Look) => pick(WOODS, variant >> 1);

/** Each stands against the wall behind it. */
export const INTERIORS: Subjects = {
  "living-room": (look) => [
    look.variant % 2 ? cornerSofa(fabric(look)) : sofa(fabric(look)),
    at([0, 0, 125], carpet(fabric(look, 2), 260, 170), at([20, 0, 0], table([100, 40, 55], timber(look)))),
    at([0, 115, -46], painting(100, look.variant)),
    at([185, 0, -10], floorLamp),
    at([-195, 0, -10], plant(150)),
  ],
  bedroom: (look) => [
    bed(timber(look), fabric(look, 1)),
    pair(
      at([122, 0, -85], cabinet([48, 50, 40], timber(look), 1, 2), at([0, 50, 0], scaled(0.3, floorLamp))),
    ),
    at([0, 130, -106], painting(90, look.variant + 1)),
    at([0, 0, 40], carpet(fabric(look, 5), 270, 190)),
  ],
  kitchen: (look) => {
    const fronts = pick([WHITE, 0x55705c, 0x4f6173, OAK], look.variant);
    // Widths are made to meet: the worktops start 39 from the middle, and the cooker is 78 wide to
    // fill that gap exactly. They end at 161, and the fridge, 70 wide at x = 200, starts at 165.
    // The wall cupboards are shallower, so they are shifted back by 13 to share the rear plane at
    // z = -30.
    return [
      pair(
        at(
          [100, 0, 0],
          cabinet([120, 86, 60], fronts, 2, 1),
          box([122, 4, 62], CREAM, [0, 86, 0]),
          at([0, 140, -13], cabinet([120, 76, 34], fronts, 2, 1)),
        ),
      ),
      cooker(STEEL, 78),
      box([320, 60, 1], courses(WHITE, 10), [0, 90, -29]),
      box([76, 12, 46], STEEL, [0, 160, -7]),
      box([26, 50, 26], STEEL, [0, 170, -16]),
      at([200, 0, 0], fridge(STEEL)),
      rod(1.4, STEEL, [-100, 90, -20], [-100, 118, -18], [-100, 114, -2]),
    ];
  },
  // The bath is solid; its water is a colour painted on the top, leaving a white rim 11 wide at
  // the ends and 10 along the sides.
  bathroom: (look) => [
    box(
      [360, 230, 2],
      (x, y) =>
        darker(
          pick([0xc9d8d8, CREAM, 0xb9bcc0], look.variant),
          phase(x, 45) < 0.02 || phase(y, 30) < 0.03 ? 0.2 : 0,
        ),
      [0, 0, -40],
    ),
    glossy(
      0.8,
      box(
        [170, 56, 78],
        (x, y, z) => (y > 54 && Math.abs(x) < 74 && Math.abs(z) < 29 ? 0xc4d6dc : WHITE),
        [-85, 0, 0],
        14,
      ),
    ),
    rod(1.3, STEEL, [-140, 70, -36], [-140, 200, -36], [-140, 204, -10]),
    at(
      [95, 0, -14],
      cabinet([100, 80, 48], timber(look), 2, 1),
      box([56, 12, 38], WHITE, [0, 80, 0], 6),
      rod(1.2, STEEL, [0, 90, -20], [0, 108, -18], [0, 106, -6]),
      glossy(1, disc(34, 2, 0xb4c6cf, [0, 155, -24]), ring(34, 1.2, BLACK, [0, 155, -22])),
    ),
  ],
  "dining-room": (look) => [
    at([0, 0, 150], diningSet(timber(look), fabric(look, 5))),
    cabinet([180, 80, 42], timber(look), 3, 1),
    at([0, 120, -20], painting(110, look.variant + 2)),
    at([160, 0, 0], plant(160)),
  ],
  "tv-corner": (look) => [
    cabinet([200, 46, 42], timber(look), 3, 1),
    at([0, 46, 0], television(125, look.variant)),
    at([-160, 0, 0], plant(140)),
    at([170, 0, 90], turned(55, sofa(fabric(look), 1))),
    at([0, 0, 130], carpet(fabric(look, 2), 240, 150)),
  ],
  workroom: (look) => [
    row(2, 170, () => [table([150, 74, 70], timber(look)), at([0, 74, -12], television(56, look.variant))]),
    at([230, 0, -10], cabinet([90, 180, 42], WHITE, 2, 2)),
    at([-210, 0, 0], plant(150)),
  ],
  // The set is 105 to 141 wide depending on the variant, so it stays within the 150 wide cabinet.
  television: ({ variant }) => [
    cabinet([150, 44, 40], pick(WOODS, variant), 2 + (variant % 2), 1),
    at([0, 44, 0], television(105 + 12 * (variant % 4), variant)),
  ],
};
