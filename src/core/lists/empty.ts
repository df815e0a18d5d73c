/** Shared by the whole app, so that memoised selectors see no change between two empty results. */
export const EMPTY_ARRAY: readonly never[] = Object.freeze([]);

export const EMPTY_OBJECT: Readonly<Record<string, never>> = Object.freeze({});

/** For where a function is required but nothing is to happen. */
export const EMPTY_OBJECT_FROM_FUNCTION = () => ({});
