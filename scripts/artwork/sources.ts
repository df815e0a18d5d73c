import { existsSync, readFileSync } from "node:fs";
import { createRequire } from "node:module";
import { join } from "node:path";
import { harmonise } from "./harmonise.ts";

const root = join(import.meta.dirname, "../..");
const require = createRequire(import.meta.url);

interface IconSet {
  icons: Record<string, { body: string }>;
}
const colourSet = require("@iconify-json/fluent-emoji-flat/icons.json") as IconSet;

function readShapes(path: string): string {
  const file = join(root, "node_modules", path);
  if (!existsSync(file)) {
    throw new Error(`There is no drawing ${path}`);
  }
  const svg = readFileSync(file, "utf8");
  return svg
    .slice(svg.indexOf(">", svg.indexOf("<svg")) + 1, svg.lastIndexOf("</svg>"))
    .replace(/<path\s+stroke="none"\s+d="M0 0h24v24H0z"\s+fill="none"\s*\/>/g, "")
    .replace(/<title>.*?<\/title>/, "")
    .replace(/\s*\n\s*/g, "");
}

/** The shapes of a single-colour drawing, which is either the name of one or shapes of our own. */
export function glyphShapes(recipe: string): string {
  const [, kind, name] = /^(line|solid):(.+)$/.exec(recipe) ?? [];
  if (!name) {
    return recipe;
  }
  return kind === "line"
    ? readShapes(`@tabler/icons/icons/outline/${name}.svg`)
    : `<g fill="currentColor" stroke="none">${readShapes(`@tabler/icons/icons/filled/${name}.svg`)}</g>`;
}

/** The shapes of a brand's mark, on a grid of 24 by 24. */
export const brandShapes = (name: string) => readShapes(`simple-icons/icons/${name}.svg`);

/** A coloured object in our palette, on a grid of 32 by 32. */
export function objectShapes(name: string): string {
  const icon = colourSet.icons[name];
  if (!icon) {
    throw new Error(`There is no object "${name}"`);
  }
  return harmonise(icon.body);
}
