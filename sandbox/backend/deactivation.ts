import type { Desk } from "./desk.ts";

const OPEN_STATES: readonly string[] = ["active", "pending", "limited"];

/** The ads of an account that is deactivated leave the market with it. */
export function closeAdsOfDeactivatedUsers(desk: Desk): void {
  const { users, ads } = desk.store;
  users.watch((externalID) => {
    if (!users.get(externalID)?.disabled) {
      return;
    }
    for (const ad of ads.filter((ad) => ad.userExternalID === externalID && OPEN_STATES.includes(ad.state))) {
      ads.update(ad.externalID, { state: "inactive", updatedAt: desk.now() });
    }
  });
}
