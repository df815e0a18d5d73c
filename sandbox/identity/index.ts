export { createIdentity } from "./createIdentity.ts";
export { hashPassword } from "./passwords.ts";
export type { Identity, IdentityOptions, SandboxSession } from "./types.ts";
