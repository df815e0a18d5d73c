import * as Review from "expo-store-review";
import type { StoreReview } from "./types.ts";

export type * from "./types.ts";

export const storeReview: StoreReview = {
  isAvailable: Review.isAvailableAsync,
  request: Review.requestReview,
};
