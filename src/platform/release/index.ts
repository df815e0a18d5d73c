/** False in a release, where each `.release.ts` file takes the place of its neighbour. */
export const IS_SANDBOX_BUILD: boolean = true;

/** Where `npm start` serves the sandbox. */
export const DEFAULT_ORIGIN = "http://localhost:4600";
