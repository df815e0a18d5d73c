import { createHttpFetch } from "./createHttpFetch.ts";

export type * from "./types.ts";

export const httpFetch = createHttpFetch(() => true);
