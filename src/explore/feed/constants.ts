/** A single ad makes no list. */
export const FEWEST_ADS_IN_SECTION = 2;
