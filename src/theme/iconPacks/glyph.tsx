import { createDrawing, type Drawing } from "src/kit";

const ROOT =
  'width="24" height="24" viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"';

/** A drawing whose lines and areas are all in the given fill. */
export function createFilledDrawing(svg: string): Drawing {
  const Shapes = createDrawing(svg);
  return ({ fill, color, ...props }) => <Shapes {...props} color={fill ?? color} />;
}

export const createGlyph = (shapes: string): Drawing => createFilledDrawing(`<svg ${ROOT}>${shapes}</svg>`);
