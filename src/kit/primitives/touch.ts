/** The touch that is on its way. A misled one isn't meant for what lies under it, and presses nothing. */
export const touch = { isMisled: false };

/**
 * For the window's frame, which hears of each touch first and takes none. Phones tell nobody of the end of one whose view has been
 * replaced under the finger.
 */
export function beginTouch(): boolean {
  touch.isMisled = false;
  return false;
}
