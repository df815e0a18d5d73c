/** A release knows nothing of the sandbox. */
export const SANDBOX_SETTINGS = {};
