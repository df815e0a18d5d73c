import { addDays } from "date-fns/addDays";
import { i18n, loadCatalog, now, parseToZonedDateTime } from "src/core";
import type { FullAd } from "src/domain";
import { expect, it } from "vitest";
import { findButtons, getActionTypesByVirtualState } from "./actionTables";

await loadCatalog(i18n.language);

/** Some of the marketplace's days last 23 or 25 hours. */
const inDays = (days: number) => ({
  appliedAt: 0,
  expiresAt: addDays(parseToZonedDateTime(now()), days).getTime() / 1000,
});

const adWith = (fields: object) => ({ agents: [{ externalID: "1" }], ...fields }) as unknown as FullAd;

const options = (ad: FullAd, isAgencyOwner: boolean, includeMainActions = false) =>
  getActionTypesByVirtualState(ad, {
    isAgencyOwner,
    includeMainActions,
    isEnabledBTTForFeaturedAd: false,
  }).join(" ");

it.each([
  // The state, the card's buttons, its sheet, the sheet on the ad's page, and whether an admin may change the agent.
  ["active", "edit sellFaster", "markAsSold deactivate", "markAsSold deactivate", true],
  ["featured", "edit markAsSold", "deactivate", "deactivate", true],
  ["elite", "edit markAsSold", "deactivate", "deactivate", true],
  ["moderation_pending", "edit sellFaster", "delete", "delete", true],
  ["limited", "edit post", "delete", "delete", true],
  ["featured_pending", "", "", "", false],
  ["elite_pending", "", "", "", false],
  ["moderation_soft_reject", "learnMore edit", "delete", "delete", false],
  ["moderation_hard_reject", "remove learnMore", "", "delete", false],
  ["expired", "markAsSold republish", "edit delete", "republish edit delete", false],
  ["outdated", "remove markAsSold", "", "delete markAsSold", false],
  ["disabled", "remove republish", "", "delete republish", false],
  ["sold", "remove", "", "delete", false],
])("what an ad offers that is %s", (virtualState, buttons, onCard, onPage, isAssignable) => {
  const ad = adWith({ virtualState });
  expect([findButtons(ad, false).join(" "), options(ad, false), options(ad, false, true)]).toEqual([
    buttons,
    onCard,
    onPage,
  ]);
  expect([options(ad, true), options({ ...ad, agents: [] }, true)]).toEqual(
    isAssignable ? [`${onCard} change_agent remove_agent`, `${onCard} assign_agent`] : [onCard, onCard],
  );
});

it.each([
  [5, "sellFaster"],
  [6, "markAsSold"],
])("with %i days of its promotion left an ad offers %s", (days, action) => {
  const ad = adWith({ virtualState: "elite", activeProducts: { elite_ad: inDays(days) } });
  expect(findButtons(ad, false)).toEqual(["edit", action]);
});
