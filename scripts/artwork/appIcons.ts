import { markAt } from "./images.ts";
import { logo } from "./marks.ts";
import { box, ink, svg } from "./shapes.ts";

/** The mark on the brand's colour. The phones round the corners themselves. */
export const appIcon = (corner: number) =>
  svg(64, 64, box(0, 0, 64, 64, corner, ink.red), markAt(20, 11.5, 41, ink.white));

/** Android cuts a shape of its own out of this, so the mark keeps to the middle. */
export const appIconForeground = svg(108, 108, markAt(40.5, 31, 46, ink.white));

/** Android draws it in one colour, as high as its other icons: 20 of 24. */
export const notificationIcon = svg(24, 24, markAt(6, 2, 20, ink.white));

export const splashLogo = logo(220).replaceAll("currentColor", ink.white);
