/**
 * Brings the colours of drawings from elsewhere into the app's palette: each hue moves to the nearest of ours
 * while lightness stays, so that shading survives.
 */

interface Lch {
  lightness: number;
  chroma: number;
  hue: number;
}

const toLinear = (value: number) => (value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4);
const toGamma = (value: number) => (value <= 0.0031308 ? value * 12.92 : 1.055 * value ** (1 / 2.4) - 0.055);

function toLch(colour: string): Lch {
  const [r = 0, g = 0, b = 0] = [1, 3, 5].map((at) =>
    toLinear(Number.parseInt(colour.slice(at, at + 2), 16) / 255),
  );
  const l = Math.cbrt(0.4122214708 * r + 0.5363325363 * g + 0.0514459929 * b);
  const m = Math.cbrt(0.2119034982 * r + 0.6806995451 * g + 0.1073969566 * b);
  const s = Math.cbrt(0.0883024619 * r + 0.2817188376 * g + 0.6299787005 * b);
  const a = 1.9779984951 * l - 2.428592205 * m + 0.4505937099 * s;
  const c = 0.0259040371 * l + 0.7827717662 * m - 0.808675766 * s;
  return {
    lightness: 0.2104542553 * l + 0.793617785 * m - 0.0040720468 * s,
    chroma: Math.hypot(a, c),
    hue: ((Math.atan2(c, a) * 180) / Math.PI + 360) % 360,
  };
}

function toHex({ lightness, chroma, hue }: Lch): string {
  const a = chroma * Math.cos((hue * Math.PI) / 180);
  const b = chroma * Math.sin((hue * Math.PI) / 180);
  const l = (lightness + 0.3963377774 * a + 0.2158037573 * b) ** 3;
  const m = (lightness - 0.1055613458 * a - 0.0638541728 * b) ** 3;
  const s = (lightness - 0.0894841775 * a - 1.291485548 * b) ** 3;
  const channels = [
    4.0767416621 * l - 3.3077115913 * m + 0.2309699292 * s,
    -1.2684380046 * l + 2.6097574011 * m - 0.3413193965 * s,
    -0.0041960863 * l - 0.7034186147 * m + 1.707614701 * s,
  ];
  const inHex = (value: number) =>
    Math.round(255 * toGamma(Math.min(1, Math.max(0, value))))
      .toString(16)
      .padStart(2, "0");
  return `#${channels.map(inHex).join("")}`;
}

const RED = 28;
const BLUE = 257;
const GREEN = 143;

function harmoniseHue({ lightness, chroma, hue }: Lch): Lch {
  if (chroma < 0.02) {
    return { lightness, chroma: 0.006, hue: BLUE };
  }
  const isPurple = hue > 268 && hue < 335;
  if (isPurple && (lightness < 0.4 || chroma < 0.06)) {
    return { lightness, chroma: 0.012, hue: BLUE };
  }
  if (isPurple) {
    return { lightness, chroma: chroma * 0.8, hue: BLUE };
  }
  if (hue >= 335 || hue < 35) {
    return { lightness: lightness * 0.97, chroma: Math.min(chroma, 0.215), hue: RED };
  }
  if (hue > 180 && hue <= 268) {
    return { lightness: lightness * 0.97, chroma: Math.min(chroma, 0.17), hue: BLUE };
  }
  if (hue > 118 && hue <= 180) {
    return { lightness: lightness * 0.97, chroma: chroma * 0.9, hue: GREEN };
  }
  return { lightness, chroma, hue };
}

const inFull = (colour: string) =>
  colour.length === 4 ? `#${[...colour.slice(1)].map((digit) => digit + digit).join("")}` : colour;

const eachColour = (shapes: string, change: (colour: Lch) => Lch) =>
  shapes.replace(/#(?:[\da-f]{6}|[\da-f]{3})\b/gi, (colour) => {
    const full = inFull(colour);
    return /^#f{6}$/i.test(full) ? "#fff" : toHex(change(toLch(full)));
  });

export const harmonise = (shapes: string): string => eachColour(shapes, harmoniseHue);

const DARKEST_ON_BOTH_SCHEMES = 0.44;

/** For pictures that stand on a light and on a dark screen alike: black tyres would vanish on the latter. */
export const liftDarkColours = (shapes: string): string =>
  eachColour(shapes, (colour) =>
    colour.chroma < 0.05 && colour.lightness < DARKEST_ON_BOTH_SCHEMES
      ? { ...colour, lightness: DARKEST_ON_BOTH_SCHEMES + colour.lightness * 0.12 }
      : colour,
  );
