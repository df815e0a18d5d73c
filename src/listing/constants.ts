export const CardListItemSize = { SMALL: "small", MEDIUM: "medium", LARGE: "large", GIANT: "giant" } as const;
export type CardListItemSize = (typeof CardListItemSize)[keyof typeof CardListItemSize];

/** Stands for a text that is missing while its line keeps its place. */
export const BLANK_TEXT = "\t";

export const SearchFooterState = { PLACEHOLDERS: 0, SPINNER: 1, EMPTY: 2, NO_RESULTS: 3, FAILED: 4 } as const;
export type SearchFooterState = (typeof SearchFooterState)[keyof typeof SearchFooterState];
