import type { ComponentEntry, ComponentStyles, StyleParameters } from "src/kit/types";
import { styleMapping } from "./styleMapping";

const TEXT_SIZE = /fontSize|lineHeight/i;

function enlargeStyle(style: StyleParameters, by: number): StyleParameters {
  const entries = Object.entries(style).map(([name, value]) => [
    name,
    typeof value === "number" && TEXT_SIZE.test(name) ? value + by : value,
  ]);
  return Object.fromEntries(entries);
}

function enlargeEntry({ meta, styles }: ComponentEntry, by: number): ComponentEntry {
  const entries = Object.entries(styles).map(([key, style]) => [key, enlargeStyle(style, by)]);
  return { meta, styles: Object.fromEntries(entries) };
}

/** The component styles with every text larger by the modifier; at 0 the very table of the mapping. */
export function adjustStyles(fontSizeModifier: number): ComponentStyles {
  if (fontSizeModifier === 0) {
    return styleMapping.styles;
  }
  const entries = Object.entries(styleMapping.styles).map(([name, entry]) => [
    name,
    enlargeEntry(entry, fontSizeModifier),
  ]);
  return Object.fromEntries(entries);
}
