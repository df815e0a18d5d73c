import { httpFetch } from "../http";
import { storage } from "../storage";
import { createClock } from "./createClock.ts";

export type * from "./types.ts";

export const clock = createClock(httpFetch, storage);
