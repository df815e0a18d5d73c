import { getBadgeCountAsync, setBadgeCountAsync } from "expo-notifications";
import type { AppBadge } from "./types.ts";

export type * from "./types.ts";

export const appBadge: AppBadge = {
  get: getBadgeCountAsync,
  async set(count) {
    await setBadgeCountAsync(count);
  },
};
