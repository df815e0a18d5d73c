export { WrongDataFile } from "./changes.ts";
export type * from "./records.ts";
export { slugOf } from "./slug.ts";
export type { Store } from "./store.ts";
export { createStore } from "./store.ts";
export { Table } from "./table.ts";
export type * from "./types.ts";
export { createAccount, type IdentityProvider, type User } from "./user.ts";
export type { Users } from "./users.ts";
