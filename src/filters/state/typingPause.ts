import { isRange } from "../values";

/** Milliseconds. */
const TYPING_PAUSE = 300;

/** A range reports every keystroke, and the counts for "2" say nothing about "20000". */
export const getFacetsPause = (value: unknown): number => (isRange(value) ? TYPING_PAUSE : 0);
