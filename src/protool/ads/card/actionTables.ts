import { i18n } from "src/core";
import { AdProduct, AdUtils, AdVirtualState, type FullAd } from "src/domain";
import { type AdAction, findActions } from "src/myads/list/actionTables";

export type AgentAction = "assignAgent" | "changeAgent" | "unassignAgent";

const endsSoon = (ad: FullAd) =>
  [AdProduct.ELITE, AdProduct.FEATURED].some(
    (product) => AdUtils.getAdStateProductHint(ad, i18n, product)?.expiresSoon,
  );

/** Those of a private seller's card, but a promotion that ends soon can be renewed. */
export const findButtons = (ad: FullAd, mayBoostFeaturedAd: boolean): readonly AdAction[] =>
  AdUtils.isActiveAd(ad) && ad.virtualState !== AdVirtualState.ACTIVE && endsSoon(ad)
    ? ["edit", "sellFaster"]
    : findActions(ad, mayBoostFeaturedAd).buttons;

const ASSIGNABLE: readonly AdVirtualState[] = [
  "elite",
  "featured",
  "active",
  "moderation_pending",
  "limited",
];

/** The ad's page has no buttons, so its sheet offers these. */
const WITH_MAIN_ACTIONS: Partial<Record<AdVirtualState, readonly AdAction[]>> = {
  expired: ["republish", "edit", "delete"],
  outdated: ["delete", "markAsSold"],
  disabled: ["delete", "republish"],
  sold: ["delete"],
  moderation_hard_reject: ["delete"],
};

interface Circumstances {
  mayBoostFeaturedAd: boolean;
  isAdmin: boolean;
  includeMainActions: boolean;
}

export function getActionTypesByVirtualState(
  ad: FullAd,
  { mayBoostFeaturedAd, isAdmin, includeMainActions }: Circumstances,
): readonly (AdAction | AgentAction)[] {
  const options =
    (includeMainActions && ad.virtualState && WITH_MAIN_ACTIONS[ad.virtualState]) ||
    findActions(ad, mayBoostFeaturedAd).options;
  if (!isAdmin || !ad.virtualState || !ASSIGNABLE.includes(ad.virtualState)) {
    return options;
  }
  return ad.agents.length > 0 ? [...options, "changeAgent", "unassignAgent"] : [...options, "assignAgent"];
}
