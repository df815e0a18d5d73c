import { createRequire } from "node:module";
import { loadSharp } from "../packages.ts";

const require = createRequire(import.meta.url);
const FACES = { Regular: "400Regular", Bold: "700Bold" };
/** Words are set at twice their size, so that they stay sharp in a larger picture. */
const SHARPNESS = 2;

export const escapeText = (text: string) => text.replace(/[<&>]/g, (sign) => `&#${sign.charCodeAt(0)};`);

interface Lettering {
  width: number;
  height: number;
  /** A part of an SVG drawing, with this top left corner. */
  at(x: number, y: number): string;
}

/** Sets words in the app's typeface: the machine may have no font of its own, or none for Arabic. */
export async function setWords(
  words: string,
  size: number,
  colour: string,
  weight: keyof typeof FACES = "Bold",
): Promise<Lettering> {
  const face = FACES[weight];
  const { data, info } = await loadSharp()({
    text: {
      text: `<span foreground="${colour}">${escapeText(words)}</span>`,
      font: `IBM Plex Sans Arabic ${weight} ${size}`,
      fontfile: require.resolve(
        `@expo-google-fonts/ibm-plex-sans-arabic/${face}/IBMPlexSansArabic_${face}.ttf`,
      ),
      dpi: 72 * SHARPNESS,
      rgba: true,
    },
  })
    .png()
    .toBuffer({ resolveWithObject: true });
  const [width, height] = [info.width / SHARPNESS, info.height / SHARPNESS];
  const href = `data:image/png;base64,${data.toString("base64")}`;
  return {
    width,
    height,
    at: (x, y) => `<image x="${x}" y="${y}" width="${width}" height="${height}" href="${href}"/>`,
  };
}
