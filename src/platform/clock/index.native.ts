import { httpFetch } from "../http";
import { createClock } from "./createClock.ts";

export type * from "./types.ts";

export const clock = createClock(httpFetch);
