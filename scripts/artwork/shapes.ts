/*
 * Supplies the building blocks from which pictures are put together: small functions that turn
 * positions and colours into SVG markup. They all return plain strings, so pieces are combined by
 * joining them, and svg wraps the result in a frame. Later pieces cover earlier ones, and the
 * composite shapes rely on that for borders and overlaps. Values go into the markup as they are,
 * without checks or escaping.
 */
import { objectShapes } from "./sources.ts";
import { type Tone, tone } from "./tones.ts";

/** The colours of our own shapes, beside those that objects bring along. */
export const ink = {
  red: "#e00000",
  darkRed: "#ba0000",
  pink: "#f6b3b3",
  blue: "#3a88ef",
  lightBlue: "#9cc4f7",
  darkBlue: "#0f5dc4",
  green: "#43bb3f",
  darkGreen: "#2c942a",
  yellow: "#ffba3c",
  gold: "#facb73",
  darkGold: "#e39e00",
  dark: "#33383e",
  white: "#ffffff",
} as const;

interface Placing {
  /**
   * Degrees, clockwise when positive, around the middle of the object.
   */
  turn?: number;
  flip?: boolean;
  /**
   * An opacity from 0 to 1, but 0 counts as not given and leaves the object at full strength.
   */
  fade?: number;
}

/** Puts an object of the coloured set into a square whose upper left corner is at x and y. */
export function object(name: string, x: number, y: number, size: number, placing: Placing = {}): string {
  const { turn, flip, fade } = placing;
  // SVG applies the list from right to left: the flip and the turn happen on the 32 grid of the
  // set, around its middle, and only then is the object scaled and moved. Neither of them shifts
  // its square, and a flipped object still turns the way the number says. A size of 48 gives a
  // scale of 1.5.
  const steps = [
    `translate(${x} ${y}) scale(${size / 32})`,
    turn && `rotate(${turn} 16 16)`,
    flip && "matrix(-1 0 0 1 32 0)",
  ].filter(Boolean);
  const opacity = fade ? ` opacity="${fade}"` : "";
  return `<g transform="${steps.join(" ")}"${opacity}>${objectShapes(name)}</g>`;
}

export const circle = (x: number, y: number, radius: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`;

export const box = (x: number, y: number, width: number, height: number, radius: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;

export const shape = (path: string, fill: string) => `<path d="${path}" fill="${fill}"/>`;

export const stroke = (path: string, colour: string, width: number) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

export const turned = (degrees: number, x: number, y: number, shapes: string) =>
  `<g transform="rotate(${degrees} ${x} ${y})">${shapes}</g>`;

export const moved = (x: number, y: number, scale: number, shapes: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${shapes}</g>`;

/**
 * Drawn around 0, 0 for a disc of radius 10. The tiny last line of the alert shows as a dot
 * because stroke gives it round ends.
 */
const signs = {
  check: ["M-4.500.300-1.300 3.500 4.700-3.200", ink.green],
  cross: ["M-3.300-3.300 3.300 3.300M3.300-3.300-3.300 3.300", ink.red],
  plus: ["M-4.300 0h8.600M0-4.300v8.600", ink.red],
  clock: ["M0-4.800V0l3.200 2", ink.blue],
  alert: ["M0-4.800V.800M0 4.600v.01", ink.yellow],
} as const;

/** A small sign that tells what became of the thing behind it. */
export function sign(name: keyof typeof signs, x: number, y: number, radius: number): string {
  const [path, colour] = signs[name];
  const line = name === "alert" ? ink.dark : ink.white;
  // The line is scaled along with the disc: a radius of 13 turns the 2.6 into 3.38.
  return moved(x, y, radius / 10, circle(0, 0, 10, colour) + stroke(path, line, 2.6));
}

/** The round ground that carries the colour of a status. */
export const ground = (name: Tone, size = 72) => circle(size / 2, size / 2, size / 2, tone(name));

/** A sheet with lines of text. */
export function sheet(x: number, y: number, width: number, height: number, lines: number): string {
  // Rows share the height that is left after 6 units of margin at either end. A height of 116 with
  // 6 lines gives steps of about 17.3, and the last row is cut to 55 percent, like the end of a
  // paragraph.
  const gap = (height - 12) / lines;
  const rows = Array.from({ length: lines }, (_, index) =>
    box(
      x + 6,
      y + 6 + gap * (index + 0.25),
      (width - 12) * (index === lines - 1 ? 0.55 : 1),
      3,
      1.5,
      tone("text"),
    ),
  );
  return (
    box(x, y, width, height, 5, tone("edge")) +
    box(x + 1.5, y + 1.5, width - 3, height - 3, 3.8, tone("paper")) +
    rows.join("")
  );
}

/** An ad as the lists show it: a photo with a line of text and a price. */
export function adCard(x: number, y: number, width: number, height: number): string {
  const photo = height * 0.54;
  // The rises and falls add up to zero, so the ridge ends on the line where it began. The minus
  // signs also separate the numbers, which requires a positive size.
  const hill = `M${x + 4} ${y + photo}l${width * 0.26}-${photo * 0.5} ${width * 0.2} ${photo * 0.32} ${width * 0.12}-${photo * 0.16} ${width * 0.34} ${photo * 0.34}z`;
  return (
    box(x, y, width, height, 5, tone("edge")) +
    box(x + 1.5, y + 1.5, width - 3, height - 3, 3.8, tone("paper")) +
    box(x + 4, y + 4, width - 8, photo, 2.5, ink.lightBlue) +
    circle(x + width * 0.72, y + photo * 0.42, width * 0.07, ink.yellow) +
    shape(hill, ink.green) +
    box(x + 4, y + photo + 2.5, width - 8, 1.7, 0, tone("paper")) +
    box(x + 5, y + height * 0.68, width * 0.62, height * 0.07, height * 0.035, tone("text")) +
    box(x + 5, y + height * 0.82, width * 0.38, height * 0.07, height * 0.035, ink.red)
  );
}

/** A speech bubble; its tail points down to the start or the end side. */
export function bubble(
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  tail: "left" | "right",
): string {
  const at = tail === "left" ? x + width * 0.22 : x + width * 0.78;
  const lean = tail === "left" ? -5 : 5;
  // The tail starts 2 units inside the box, so no seam shows, and its tip lies 8 units below it.
  // Callers must leave that room: a bubble at y 36 with height 58 reaches down to 102.
  return (
    box(x, y, width, height, Math.min(12, height * 0.35), fill) +
    shape(`M${at - 6} ${y + height - 2}h12L${at + lean} ${y + height + 8}z`, fill)
  );
}

export const dots = (x: number, y: number, gap: number, radius: number, fill: string) =>
  [-1, 0, 1].map((place) => circle(x + place * gap, y, radius, fill)).join("");

export const svg = (width: number, height: number, ...shapes: string[]) =>
  `<svg width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${shapes.join("")}</svg>`;

/** A round with a wavy edge, as seals have it. */
export function scallop(x: number, y: number, radius: number, waves: number): string {
  const inner = radius * 0.86;
  // Angle 0 points up and angles grow clockwise.
  const at = (angle: number, distance: number) =>
    `${(x + distance * Math.sin(angle)).toFixed(2)} ${(y - distance * Math.cos(angle)).toFixed(2)}`;
  const step = (2 * Math.PI) / waves;
  const curves = Array.from({ length: waves }, (_, index) => {
    const start = index * step;
    // One wave is two curves, the first bulging outwards and the second inwards. They join halfway
    // between the inner and outer radius, at 0.93 of the radius. The control points at 1.04 only
    // pull the curve, so the crests stay just inside the radius.
    return `Q${at(start + step / 4, radius * 1.04)} ${at(start + step / 2, inner + (radius - inner) / 2)}Q${at(start + (step * 3) / 4, inner * 0.96)} ${at(start + step, inner + (radius - inner) / 2)}`;
  });
  return `M${at(0, inner + (radius - inner) / 2)}${curves.join("")}Z`;
}
