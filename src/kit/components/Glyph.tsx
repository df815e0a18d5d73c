import type { StyleProp } from "react-native";
import { StyleSheet } from "react-native";
import { layoutDirection } from "src/platform/layoutDirection";
import { createDrawing } from "../provider/drawing";
import type { IconStyle } from "../types";

const line = (path: string) =>
  createDrawing(
    `<svg viewBox="0 0 24 24"><path d="${path}" fill="none" stroke="currentColor" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/></svg>`,
  );

const left = line("M14.5 6.5 9 12l5.5 5.5");
const right = line("M9.5 6.5 15 12l-5.5 5.5");

/** The few marks that the kit's own controls need, whatever icon pack is in use. */
const glyphs = {
  up: line("M6.5 14.5 12 9l5.5 5.5"),
  down: line("M6.5 9.5 12 15l5.5-5.5"),
  back: layoutDirection.isRTL ? right : left,
  forward: layoutDirection.isRTL ? left : right,
  check: line("m5.5 12.5 4.5 4.5 8.5-9.5"),
  dash: line("M6 12h12"),
} as const;

export function Glyph({ name, style }: { name: keyof typeof glyphs; style?: StyleProp<IconStyle> }) {
  const { tintColor, width = 20, height = 20, ...rest }: IconStyle = StyleSheet.flatten(style) ?? {};
  const Drawing = glyphs[name];
  return <Drawing width={Number(width)} height={Number(height)} color={tintColor} style={rest} />;
}
