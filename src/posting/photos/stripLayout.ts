export const IMAGE_ITEM_SIZE = 58;
export const DRAGGED_ITEM_SIZE = 62;
/** Room for a dragged thumbnail to grow, and for the focus ring. */
export const STRIP_PADDING = 4;
/** From the start of one thumbnail to the start of the next. */
export const ITEM_LENGTH = IMAGE_ITEM_SIZE + 8;

export const clamp = (value: number, least: number, most: number): number =>
  Math.max(least, Math.min(value, most));

/** The list with one entry at another place; a place beyond an end is that end. */
export function moveEntry<Entry>(list: readonly Entry[], entry: Entry, place: number): Entry[] {
  const others = list.filter((other) => other !== entry);
  if (others.length < list.length) {
    others.splice(clamp(place, 0, others.length), 0, entry);
  }
  return others;
}
