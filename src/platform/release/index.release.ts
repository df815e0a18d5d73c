export const IS_SANDBOX_BUILD: boolean = false;

/** A release is always told its address. */
export const DEFAULT_ORIGIN = "";
