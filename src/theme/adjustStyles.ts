import type { ComponentEntry, ComponentStyles, StyleParameters } from "src/kit/types";
import { styleMapping } from "./styleMapping";

const TEXT_SIZE = /fontSize|lineHeight/i;

function enlargeStyle(style: StyleParameters, names: readonly string[], by: number): StyleParameters {
  const enlarged: Record<string, string | number> = { ...style };
  for (const name of names) {
    const size = style[name];
    if (typeof size === "number") {
      enlarged[name] = size + by;
    }
  }
  return enlarged;
}

function enlargeEntry({ meta, styles }: ComponentEntry, by: number): ComponentEntry {
  const names = Object.keys(meta.parameters).filter((name) => TEXT_SIZE.test(name));
  const entries = Object.entries(styles).map(([key, style]) => [key, enlargeStyle(style, names, by)]);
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
