/*
 * Holds the palette and the paints for the drawn scenes. Colours are single numbers with red,
 * green and blue in eight bits each, and mix is the base on which darker and the patterned paints
 * build. The paints are functions of a point and depend on nothing else, so the same spot keeps
 * its colour in every photo.
 */
import type { Colour, Paint } from "./shapes.ts";

export const BLACK = 0x1b1c1f;
export const CHARCOAL = 0x3a3d42;
export const GREY = 0x85898e;
export const STEEL = 0xb9bec4;
export const WHITE = 0xf1f0ec;
export const CREAM = 0xe4d9c3;
export const GLASS = 0x22303b;
export const OAK = 0xb98c58;
export const WALNUT = 0x68452c;
export const LEATHER = 0x8a5130;
export const BRASS = 0xc9a14a;
export const RED = 0xa9252a;
export const BLUE = 0x27508f;
export const NAVY = 0x222f4d;
export const GREEN = 0x2f6249;
export const LEAF = 0x4b7038;
export const YELLOW = 0xdcaa2a;
export const CLAY = 0xb0603c;

export const LACQUERS = [WHITE, BLACK, STEEL, RED, BLUE, GREY, GREEN, NAVY];
export const CASINGS = [CHARCOAL, STEEL, 0xd8c9b2, 0x44546a, BLACK, 0x9db3a5, WHITE, 0xb6a9c9];
export const FABRICS = [0x8b8f94, 0x4f6173, 0xb9a58a, 0x55705c, 0x9c5f48, 0xcfc6b8, 0x7a4650];
export const WOODS = [OAK, WALNUT, 0x9a6b40, 0xd2b48a];

/**
 * Works in 256ths and blends red and blue in one multiplication, as the empty byte between them
 * takes the overflow. Shares outside 0 to 1 are clamped. Mixing 0xc80000 with black by 0.25 gives
 * 200 * 192 / 256 = 150, so 0x960000.
 */
export function mix(from: Colour, to: Colour, share: number): Colour {
  const part = share <= 0 ? 0 : share >= 1 ? 256 : (share * 256) | 0;
  const redAndBlue = ((from & 0xff00ff) * (256 - part) + (to & 0xff00ff) * part) >>> 8;
  const green = ((from & 0xff00) * (256 - part) + (to & 0xff00) * part) >>> 8;
  return (redAndBlue & 0xff00ff) | (green & 0xff00);
}

export const darker = (colour: Colour, share = 0.25) => mix(colour, 0, share);

/** Always the same number from 0 to 1 for the same two. */
export function noise(a: number, b = 0): number {
  // Rounding down gives all values within one unit the same number, which is what makes bands and
  // patches in the paints. The shift leaves 24 bits, so the result stays below 1.
  const mixed = Math.imul(Math.floor(a), 374_761_393) + Math.imul(Math.floor(b), 668_265_263);
  return (Math.imul(mixed ^ (mixed >>> 13), 1_274_126_177) >>> 8) / 2 ** 24;
}

/** How far the value is into its period, from 0 to 1. */
export const phase = (value: number, period: number) => value / period - Math.floor(value / period);

/**
 * The grain runs along x in bands about 0.7 units thick, and the sine makes them wander.
 */
export const wood =
  (colour: Colour): Paint =>
  (x, y, z) =>
    darker(colour, 0.13 * noise((y + z) * 1.4 + Math.sin(x / 14)));

/** Upright lines, such as those between doors, or slats. */
export const seams =
  (colour: Colour, period: number, share = 0.03): Paint =>
  (x) =>
    phase(x, period) < share ? darker(colour, 0.5) : colour;

/** Lying lines. */
export const courses =
  (colour: Colour, period: number, share = 0.05): Paint =>
  (_x, y) =>
    phase(y, period) < share ? darker(colour, 0.4) : colour;

/**
 * Depth shifts the pattern, so faces at different depths do not repeat the same patches.
 */
export const foliage =
  (colour: Colour, leaf: number): Paint =>
  (x, y, z) =>
    darker(colour, 0.4 * noise((x + z / 2) / leaf, (y + z / 3) / leaf));

const SKIES = [
  [0x2a5fa8, 0xf0b27a],
  [0x1d2b64, 0xe0709a],
  [0x0f6f86, 0xbfe6d8],
  [0x3b2a6b, 0xf29e4c],
  [0x4a90d9, 0xe8f1f8],
  [0x2f6b3f, 0xe9e3a1],
  [0x8f2f2a, 0xf6c98a],
  [0x39424e, 0xd9dde2],
  [0x0d8a8a, 0xf5d9a8],
] as const;

/** The rise and fall of a chain of mountains. */
export const ridge = (along: number) => Math.sin(along) + 0.4 * Math.sin(along * 2.7);

/** Mountains under a sky, for screens, windows and paintings of this height. */
export function landscape(height: number, variant: number): (x: number, y: number) => Colour {
  const [above, below] = SKIES[variant % SKIES.length] ?? SKIES[0];
  return (x, y) => {
    const across = x / height + variant;
    const up = y / height;
    // The ridge stays within 1.4 either way, so the front mountains end below 0.3 of the height
    // and the rear ones above it, and the rear never vanish behind the front.
    if (up < 0.2 + 0.07 * ridge(across * 4)) {
      return darker(above, 0.6);
    }
    return up < 0.4 + 0.07 * ridge(across * 6)
      ? mix(darker(above, 0.3), below, 0.25)
      : mix(below, above, (up - 0.35) * 1.7);
  };
}
