import { drawObject } from "./icons.ts";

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

const escapeText = (text: string) => text.replace(/[<&>]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const svg = ({ width, height }: Size, box: string, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${box}" preserveAspectRatio="xMidYMid slice">${content}</svg>`;

function ground(variant: number, box: string): string {
  const [above, below] = GROUNDS[variant % GROUNDS.length] ?? GROUNDS[0];
  const [width, height] = box.split(" ").map(Number);
  const left = 60 + ((variant * 97) % 280);
  return `<defs>
    <linearGradient id="ground" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${above}"/><stop offset="1" stop-color="${below}"/></linearGradient>
    <radialGradient id="light"><stop offset="0" stop-color="#fff" stop-opacity=".85"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>
    <radialGradient id="shadow"><stop offset="0" stop-color="#1d2a3a" stop-opacity=".32"/><stop offset="1" stop-color="#1d2a3a" stop-opacity="0"/></radialGradient>
  </defs>
  <rect width="${width}" height="${height}" fill="url(#ground)"/>
  <circle cx="${left}" cy="80" r="190" fill="url(#light)"/>`;
}

const placed = (name: string, x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size / 32}) translate(-16 -16)">${drawObject(name)}</g>`;

export function drawPortrait(object: string, variant: number, size: Size): string {
  const box = "300 300";
  return svg(size, box, `${ground(variant, box)}${placed(object, 150, 172, 270)}`);
}

export function drawBanner(objects: readonly string[], variant: number, size: Size): string {
  // The things keep to a strip in the middle, which is all that the home page shows of a taller picture.
  const height = Math.max(300, Math.round((800 * size.height) / size.width));
  const box = `800 ${height}`;
  const things = objects.map((object, index) => {
    const x = 400 + (index - (objects.length - 1) / 2) * 190;
    return `<ellipse cx="${x}" cy="228" rx="80" ry="13" fill="url(#shadow)"/>${placed(object, x, 150, index === 1 ? 170 : 130)}`;
  });
  const strip = `<g transform="translate(0 ${(height - 300) / 2})">${things.join("")}</g>`;
  return svg(size, box, ground(variant, box) + strip);
}

/** A company's sign: its mark and its name. */
export function drawSign(name: string, object: string, variant: number, size: Size): string {
  const words = name.split(" ");
  const half = Math.ceil(words.length / 2);
  const lines = [words.slice(0, half).join(" "), words.slice(half).join(" ")].filter(Boolean);
  const hue = (variant * 47) % 360;
  const text = lines.map(
    (line, index) =>
      `<text x="150" y="${lines.length === 1 ? 92 : 70 + index * 44}" font-family="'DejaVu Sans', Arial, sans-serif" font-weight="700" font-size="${line.length > 13 ? 29 : 36}" fill="hsl(${hue} 45% 26%)">${escapeText(line)}</text>`,
  );
  return svg(
    size,
    "450 160",
    `<rect width="450" height="160" fill="#fff"/>
    <rect x="18" y="22" width="116" height="116" rx="26" fill="hsl(${hue} 62% 90%)"/>
    ${placed(object, 76, 80, 82)}${text.join("")}`,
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
