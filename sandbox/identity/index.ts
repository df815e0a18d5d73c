export { createIdentity } from "./createIdentity.ts";
export type { Identity } from "./types.ts";
