/*
 * Sets `hasSampleAudience` on every ad outside the four listed states, so sold, inactive and
 * expired ads get it too.
 */
import type { AdState } from "src/domain";
import type { Scene } from "./index.ts";

const NEVER_LIVE: readonly AdState[] = ["pending", "limited", "rejected", "soft_rejected"];

export function markAdsThatWereLive({ tables }: Scene): void {
  for (const ad of tables.ads.filter(({ state }) => !NEVER_LIVE.includes(state))) {
    tables.ads.put({ ...ad, hasSampleAudience: true });
  }
}
