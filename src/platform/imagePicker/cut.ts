import type { Size } from "../pictureSize.ts";

/** The square that is cut out of a picture, in the picture's own pixels. */
export interface Cut {
  picture: Size;
  x: number;
  y: number;
  side: number;
}

const within = (value: number, largest: number) => Math.min(Math.max(0, value), largest);

/** Keeps the square inside the picture. */
export function moveCut(cut: Cut, x: number, y: number): Cut {
  return {
    ...cut,
    x: within(cut.x + x, cut.picture.width - cut.side),
    y: within(cut.y + y, cut.picture.height - cut.side),
  };
}

/** The largest square, from the middle. */
export function startCut({ width, height }: Size): Cut {
  const side = Math.min(width, height);
  return { picture: { width, height }, side, x: (width - side) / 2, y: (height - side) / 2 };
}

/** Enlarges the picture around the middle of the frame; 1 shows the largest square. */
export function zoomCut(cut: Cut, factor: number): Cut {
  const side = Math.min(cut.picture.width, cut.picture.height) / factor;
  const shift = (cut.side - side) / 2;
  return moveCut({ ...cut, side }, shift, shift);
}

export function cutOut(picture: ImageBitmap, { x, y, side }: Cut): Promise<ImageBitmap> {
  return createImageBitmap(picture, Math.round(x), Math.round(y), Math.round(side), Math.round(side));
}
