/*
 * Builds SVG text for portraits, banners, signs and makers' marks. Each exported drawing function
 * lays its content out in a box of its own units and hands it to svg, which fits that box to the
 * requested pixel size. Portraits and signs choose their look from the variant by remainder, so
 * the same number gives the same look. Banners and signs are asynchronous because setWords first
 * turns their words into images, whose measured sizes decide where they go.
 */
import type { Picture } from "../store/index.ts";
import { drawGlyph, drawObject } from "./icons.ts";
import { escapeText, setWords } from "./lettering.ts";

/**
 * Pixels of the finished picture; coordinates inside a drawing are units of its box instead.
 */
export interface Size {
  width: number;
  height: number;
}

/** Light above, a little deeper below. */
const GROUNDS = [
  ["#eef4fb", "#c9dcf2"],
  ["#fdf3e7", "#f3d7b6"],
  ["#eef8f1", "#c5e4d0"],
  ["#f8effa", "#e0cbe9"],
  ["#fdeeee", "#f2cccc"],
  ["#eef9f9", "#bfe3e4"],
  ["#f7f6ee", "#dedabd"],
  ["#f1f2f6", "#cfd3e0"],
] as const;

/**
 * With slice the box covers the whole picture and the excess is cut evenly from both sides: a 300
 * by 300 box at 120x90 loses 37.5 units above and below.
 */
const svg = ({ width, height }: Size, box: string, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${box}" preserveAspectRatio="xMidYMid slice">${content}</svg>`;

function ground(variant: number, box: string): string {
  const [above, below] = GROUNDS[variant % GROUNDS.length] ?? GROUNDS[0];
  const [width, height] = box.split(" ").map(Number);
  // Shifts the patch of light between 60 and 339: variant 3 gives 291 % 280 = 11, so 71.
  const left = 60 + ((variant * 97) % 280);
  return `<defs>
    <linearGradient id="ground" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${above}"/><stop offset="1" stop-color="${below}"/></linearGradient>
    <radialGradient id="light"><stop offset="0" stop-color="#fff" stop-opacity=".85"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>
  </defs>
  <rect width="${width}" height="${height}" fill="url(#ground)"/>
  <circle cx="${left}" cy="80" r="190" fill="url(#light)"/>`;
}

/**
 * The transforms apply from right to left: centre the 32-unit drawing on the origin, scale it,
 * then move it. So x and y name its middle, not its corner.
 */
const placed = (name: string, x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size / 32}) translate(-16 -16)">${drawObject(name)}</g>`;

export function drawPortrait(object: string, variant: number, size: Size): string {
  const box = "300 300";
  return svg(size, box, `${ground(variant, box)}${placed(object, 150, 172, 270)}`);
}

const STRIP = { width: 800, height: 300 };

/** Words at the start, a JPEG photo at the end. Both keep to the strip that the home page shows of a taller picture. */
export async function drawBanner(
  { title, claim, language, colours: [dark, light] }: Extract<Picture, { kind: "banner" }>,
  photo: Buffer,
  size: Size,
): Promise<string> {
  // A picture taller than the strip gets more ground, with the strip centred in it: 1200x600 gives
  // a height of 400 and moves the strip down by 50.
  const height = Math.max(STRIP.height, Math.round((STRIP.width * size.height) / size.width));
  // Mirrors a left edge for Arabic, which takes the item's width too: the photo at 484, 280 wide,
  // lands at 800 - 484 - 280 = 36.
  const fromStart = (x: number, width = 0) => (language === "ar" ? STRIP.width - x - width : x);
  const lines = await Promise.all([
    setWords(title, 46, "#fff"),
    ...claim.map((line) => setWords(line, 27, "#fff", "Regular")),
  ]);
  // Taking off half the height centres the title on 96 and the claim lines on 164, 204 and so on,
  // however tall the letters come out.
  const words = lines.map((line, index) =>
    line.at(fromStart(34, line.width), (index === 0 ? 96 : 124 + 40 * index) - line.height / 2),
  );
  // Clip, photo and outline share this frame so that they coincide. Its 4:3 shape has to match the
  // photo's, or the image would leave gaps inside the outline.
  const frame = `x="${fromStart(484, 280)}" y="45" width="280" height="210" rx="18"`;
  return svg(
    size,
    `${STRIP.width} ${height}`,
    `<linearGradient id="ground" x1="${fromStart(0) / STRIP.width}" x2="${fromStart(STRIP.width) / STRIP.width}"><stop stop-color="${dark}"/><stop offset="1" stop-color="${light}"/></linearGradient>
    <rect width="${STRIP.width}" height="${height}" fill="url(#ground)"/>
    <g transform="translate(0 ${(height - STRIP.height) / 2})">
      <circle cx="${fromStart(720)}" cy="230" r="290" fill="#fff" opacity=".09"/>
      <clipPath id="frame"><rect ${frame}/></clipPath>
      <image ${frame} clip-path="url(#frame)" href="data:image/jpeg;base64,${photo.toString("base64")}"/>
      <rect ${frame} fill="none" stroke="#fff" stroke-width="5"/>
      ${words.join("")}
    </g>`,
  );
}

const SIGN_COLOURS = ["#1d5c4a", "#1f4f8f", "#7a2e3a", "#8a5a16", "#3d4656", "#116a7b", "#553c86"] as const;

/** A company's sign: its mark and its name, for which a thumbnail has no room. */
export async function drawSign(name: string, glyph: string, variant: number, size: Size): Promise<string> {
  const colour = SIGN_COLOURS[variant % SIGN_COLOURS.length] ?? SIGN_COLOURS[0];
  // Odd variants give a circle, as 56 is half of 112, and even ones a rounded square.
  const mark = (left: number) =>
    `<rect width="450" height="160" fill="#fff"/>
    <rect x="${left}" y="24" width="112" height="112" rx="${variant % 2 ? 56 : 24}" fill="${colour}"/>
    <svg x="${left + 20}" y="44" width="72" height="72" viewBox="0 0 256 256" fill="#fff">${drawGlyph(glyph)}</svg>`;
  // The mark with 24 units on either side fills the 160-unit square exactly. At 4:3 the slice
  // still shows 20 to 140 of its height, enough for the mark from 24 to 136.
  if (size.width < 2 * size.height) {
    return svg(size, "160 160", mark(24));
  }
  const words = name.split(" ");
  const half = Math.ceil(words.length / 2);
  // The first line takes the extra word of an odd count; a single word leaves the second line
  // empty, and it is dropped.
  const texts = [words.slice(0, half).join(" "), words.slice(half).join(" ")].filter(Boolean);
  const fontSize = texts.some(({ length }) => length > 11) ? 38 : 46;
  const lines = await Promise.all(texts.map((text) => setWords(text, fontSize, colour)));
  // Centres mark, gap and words as one group; 132 is the mark's 112 plus a gap of 20. A widest
  // line of 200 puts the mark at 59 and the words at 191.
  const left = (450 - 132 - Math.max(...lines.map(({ width }) => width))) / 2;
  const top = 86 - (lines.length * (fontSize + 4)) / 2;
  return svg(
    size,
    "450 160",
    mark(left) + lines.map((line, index) => line.at(left + 132, top + index * (fontSize + 4))).join(""),
  );
}

/** A maker's mark alone, on nothing. */
export function drawMark(mark: { path: string; colour: string }, size: Size): string {
  return svg(size, "24 24", `<path fill="${mark.colour}" d="${mark.path}"/>`);
}

/** For makers without a drawn mark: a ring with the first letter. */
export function drawLetter(letter: string, colour: string, size: Size): string {
  return svg(
    size,
    "24 24",
    `<circle cx="12" cy="12" r="10.5" fill="none" stroke="${colour}" stroke-width="1.6"/>
    <text x="12" y="16.4" text-anchor="middle" font-family="'DejaVu Sans', Arial, sans-serif" font-weight="700" font-size="12.5" fill="${colour}">${escapeText(letter)}</text>`,
  );
}
