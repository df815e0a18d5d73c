/** The touch that is on its way. A misled one was meant for what has just stood there, and presses nothing. */
export const touch = { isMisled: false };
