/** How a gallery tells which of its photos is shown. */
export const PaginationType = Object.freeze({
  NUMBERS: "numbers",
  BULLETS: "bullets",
});
export type PaginationType = (typeof PaginationType)[keyof typeof PaginationType];

/** How far a finger moves to the side before a photo follows it. */
export const SLACK = 40;
