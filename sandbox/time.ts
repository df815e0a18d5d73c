/** In seconds, as the documents count time. */
export const DAY = 86_400;

/** In milliseconds, as the clock does. */
export const DAY_IN_MS = DAY * 1000;
