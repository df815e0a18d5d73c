const markDrag = () => {};

/** Phones know a drag from a press. */
export const useClickGuard = () => ({ ref: undefined, markDrag });
