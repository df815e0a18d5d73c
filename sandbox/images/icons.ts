import { readFileSync } from "node:fs";
import { createRequire } from "node:module";

interface IconSet {
  icons: Record<string, { body: string }>;
  aliases?: Record<string, { parent: string }>;
}

const require = createRequire(import.meta.url);
let objects: IconSet | undefined;

/** The drawing of an object in a box of 32 by 32. */
export function drawObject(name: string): string {
  objects ??= require("@iconify-json/fluent-emoji-flat/icons.json") as IconSet;
  const icon = objects.icons[objects.aliases?.[name]?.parent ?? name] ?? objects.icons.package;
  return icon?.body ?? "";
}

/** The shapes of a one-coloured glyph in a box of 256 by 256. */
export const drawGlyph = (name: string): string =>
  readFileSync(require.resolve(`@phosphor-icons/core/fill/${name}-fill.svg`), "utf8").replace(
    /<\/?svg[^>]*>/g,
    "",
  );

interface Brand {
  path: string;
  hex: string;
}

const BRAND_NAMES: Record<string, string> = { "mercedes-benz": "mercedes", sony: "sony" };

let brands: Record<string, Brand | undefined> | undefined;

/** A maker's mark in a box of 24 by 24; null when the set has none. */
export async function findBrand(slug: string): Promise<Brand | null> {
  brands ??= (await import("simple-icons")) as unknown as Record<string, Brand | undefined>;
  const name = (BRAND_NAMES[slug] ?? slug).replace(/[^a-z0-9]/g, "");
  return brands[`si${name.charAt(0).toUpperCase()}${name.slice(1)}`] ?? null;
}
