import type { UseIsScreenReaderOn } from "./types.ts";

export type * from "./types.ts";

/** Browsers keep it to themselves. */
export const useIsScreenReaderOn: UseIsScreenReaderOn = () => false;
