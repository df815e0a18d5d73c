import { record } from "../browser/simulation.ts";
import type { StoreReview } from "./types.ts";

export type * from "./types.ts";

/** A page has no store. As on phones, the caller never learns whether a prompt was shown. */
export const storeReview: StoreReview = {
  async isAvailable() {
    return true;
  },
  async request() {
    record("review", "requested");
  },
};
