/** The touch that is on its way. A misled one isn't meant for what lies under it, and presses nothing. */
export const touch = { isMisled: false };
