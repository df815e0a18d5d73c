/*
 * Models animals from simple solids and offers them by name as functions that answer a thing.
 * Four-legged ones share one body whose proportions follow from a few lengths, and birds share
 * another that is set on the ground or on a perch. They look along positive x, not along z. Parts
 * overlap rather than join, so changing one length can uncover a gap or leave an added piece
 * behind.
 */
import {
  BLACK,
  CHARCOAL,
  CLAY,
  CREAM,
  darker,
  GREY,
  LEATHER,
  mix,
  noise,
  OAK,
  RED,
  WALNUT,
  WHITE,
  YELLOW,
} from "../colours.ts";
import {
  at,
  ball,
  bothSides,
  type Colour,
  cylinder,
  hull,
  leaning,
  type Paint,
  type Point,
  rod,
  type Thing,
  turned,
} from "../shapes.ts";
import { pick, type Subjects } from "./types.ts";

interface Build {
  /** Lengths of the legs, the neck and the muzzle, for a body of 60. */
  legs: number;
  neck: number;
  muzzle: number;
  ears: "up" | "down";
  coat: Colour;
  chest?: Colour;
}

/** Stands along x and looks to the right. */
function fourLegged({ legs: height, neck, muzzle, ears, coat, chest = coat }: Build): Thing {
  // Long noise along the height and short along the body give streaks rather than spots.
  const fur: Paint = (x, y, z) => darker(coat, 0.12 * noise(x * 1.5 + z, y * 0.6));
  // Neck and muzzle hang on this point. A dog with legs 27 and neck 14 has its head at x 34.3 and
  // height 55.
  const head: Point = [28 + neck * 0.45, height + 14 + neck, 0];
  // Measured from the middle of the head, and moved there with it below. `bothSides` adds the
  // other ear.
  const ear =
    ears === "up"
      ? rod([3.2, 0.4], darker(coat, 0.15), [-2, 5, 4.5], [-3, 13, 6])
      : ball([3.4, 7, 1.8], darker(coat, 0.2), [-2, -1, 8]);
  return [
    hull(
      [
        [-31, height + 8, height + 16, 4],
        [-24, height + 1, height + 22, 10],
        [-4, height + 2, height + 21, 9.5],
        [18, height - 3, height + 23, 11],
        [30, height + 6, height + 18, 5],
      ],
      fur,
    ),
    ball([7, 10, 8], chest, [24, height + 9, 0]),
    rod([9, 6], fur, [20, height + 13, 0], head),
    bothSides(
      rod([5, 2.4], fur, [19, height + 6, 6], [19, height / 2, 6], [20, 2, 6]),
      rod([7, 2.4], fur, [-21, height + 10, 6], [-27, height / 2, 6], [-25, 2, 6]),
      ball([4, 2.2, 3], chest, [21, 2, 6]),
      ball([4, 2.2, 3], chest, [-24, 2, 6]),
    ),
    rod(
      [2.8, 1.6],
      fur,
      [-29, height + 16, 0],
      [-39, height + 15, 0],
      [-46, height + (neck > 18 ? -10 : 26), 0],
    ),
    at(
      head,
      ball([9, 8, 7.6], fur),
      rod([4.8, 3.2], chest, [3, -2, 0], [5 + muzzle, -2 - muzzle / 3, 0]),
      ball(1.5, BLACK, [6.6 + muzzle, -1 - muzzle / 3, 0]),
      bothSides(ear, ball(1.1, BLACK, [6.6, 2.2, 4.2])),
    ),
  ];
}

const dog = (coat: Colour, ears: Build["ears"], chest?: Colour) =>
  fourLegged({ legs: 27, neck: 14, muzzle: 8, ears, coat, chest });
const cat = (coat: Colour) =>
  fourLegged({ legs: 17, neck: 9, muzzle: 3, ears: "up", coat, chest: mix(coat, WHITE, 0.5) });
/**
 * The second is turned a little and set back as far as it is moved left, so that the first does
 * not hide it.
 */
const two = (first: Thing, second: Thing, apart = 40): Thing => [
  first,
  at([-apart, 0, -apart], turned(20, second)),
];

const bird = (feathers: Colour, tail: Colour, beak: Colour): Thing => [
  at(
    [0, 16, 0],
    leaning(
      35,
      ball([11, 7, 6.5], feathers),
      bothSides(ball([9, 4.6, 1.6], darker(feathers, 0.18), [-3, 0.5, 5.6])),
      ball([9, 1.6, 3], tail, [-15, 0, 0]),
    ),
  ),
  at(
    [8.5, 25, 0],
    ball(4.8, feathers),
    rod([1.8, 0.2], beak, [3.5, 0, 0], [7.6, -1.6, 0]),
    bothSides(ball(0.7, BLACK, [2.4, 1.2, 3.8])),
  ),
  bothSides(rod(0.5, CLAY, [0, 11, 2], [1, 0, 2], [4, 0.3, 2])),
];

/**
 * The bar has radius 1 at height 16, so birds are lifted by 17 to stand on top of it.
 */
const perch = (...birds: Thing[]): Thing => [
  cylinder(12, 2, WALNUT),
  rod(1, OAK, [0, 0, -10], [0, 16, -10], [0, 16, 14], [0, 16, -30]),
  at([0, 17, 0], birds),
];
const hen = (feathers: Colour) => [
  bird(feathers, darker(feathers), YELLOW),
  ball([3, 2, 0.7], RED, [9, 30, 0]),
];

export const MEADOW: Subjects = {
  retrievers: () => two(dog(0xd2a562, "down"), dog(0xe0bd85, "down")),
  husky: () => dog(0x6f747a, "up", WHITE),
  // The balls sit on the head and on the tip of the tail, which ends at -46 and 53. Their places
  // are fixed, so they must follow any change to the dog's lengths.
  poodle: (look) => [
    dog(look.colour([WHITE, 0xc08a55]), "down"),
    [
      ball(7, look.colour([WHITE, 0xc08a55]), [32, 63, 0]),
      ball(5, look.colour([WHITE, 0xc08a55]), [-46, 54, 0]),
    ],
  ],
  dog: (look) => dog(look.colour([LEATHER, CHARCOAL, OAK]), "down", CREAM),
  horse: (look) =>
    fourLegged({
      legs: 40,
      neck: 24,
      muzzle: 13,
      ears: "up",
      coat: look.colour([0x6e4026, 0xd8d4cc, 0x33261f]),
    }),
  goats: () =>
    two(
      ...(([WHITE, WALNUT] as const).map((coat) =>
        fourLegged({ legs: 28, neck: 16, muzzle: 7, ears: "down", coat }),
      ) as [Thing, Thing]),
    ),
  // The third hen is placed before the outer `two` turns it and moves it back, and ends up about
  // 25 to the right of the first.
  hens: () => two(two(hen(0x9c5428), hen(WHITE), 22), at([62, 0, 10], hen(0x7a4020)), 30),
  kittens: (look) =>
    two(cat(look.colour([CREAM, 0xd0955a, CHARCOAL])), cat(pick([WHITE, GREY], look.variant))),
  cat: () => cat(0x7f8794),
  parrot: () => perch(bird(0x8d9298, RED, BLACK)),
  // The second place lies along the bar, which runs from -30 to 14 in z.
  canaries: () => perch(bird(0xecd04a, YELLOW, CLAY), at([0, 0, -20], bird(0xe8b23a, YELLOW, CLAY))),
};
