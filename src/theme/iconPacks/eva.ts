import { createDrawing, type Drawing } from "src/kit";
import { layoutDirection } from "src/platform/layoutDirection";
import { Icons } from "../icons";
import { evaGlyphs } from "./evaGlyphs";

const drawings = Object.entries(evaGlyphs).map(([name, shapes]): [string, Drawing] => [
  name,
  createDrawing(`<svg viewBox="0 0 24 24">${shapes}</svg>`),
]);

/** "Right" means forward in reading order. */
const [forward, back] = layoutDirection.isRTL
  ? [Icons.ARROW_LEFT, Icons.ARROW_RIGHT]
  : [Icons.ARROW_RIGHT, Icons.ARROW_LEFT];

export function createEvaDrawings(): Record<string, Drawing> {
  const pack = Object.fromEntries(drawings);
  return {
    ...pack,
    ...(pack[forward] && { [Icons.ARROW_RIGHT]: pack[forward] }),
    ...(pack[back] && { [Icons.ARROW_LEFT]: pack[back] }),
  };
}
