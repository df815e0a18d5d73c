import { i18n } from "src/core";
import { AdProduct, AdUtils, AdVirtualState, type FullAd } from "src/domain";
import { type AdAction, findActions } from "src/myads/list/actionTables";

export const AgentAction = {
  ASSIGN_AGENT: "assign_agent",
  CHANGE_AGENT: "change_agent",
  REMOVE_AGENT: "remove_agent",
} as const;
export type AgentAction = (typeof AgentAction)[keyof typeof AgentAction];

/** An entry of an ad's option sheet. */
export type AdCTAActionType = AdAction | AgentAction;

const endsSoon = (ad: FullAd) =>
  [AdProduct.ELITE, AdProduct.FEATURED].some(
    (product) => AdUtils.getAdStateProductHint(ad, i18n, product)?.expiresSoon,
  );

/** The same buttons as on a private seller's card, except that a promotion that ends soon can be renewed. */
export const findButtons = (ad: FullAd, isEnabledBTTForFeaturedAd: boolean): readonly AdAction[] =>
  AdUtils.isActiveAd(ad) && ad.virtualState !== AdVirtualState.ACTIVE && endsSoon(ad)
    ? ["edit", "sellFaster"]
    : findActions(ad, isEnabledBTTForFeaturedAd).buttons;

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
  isEnabledBTTForFeaturedAd: boolean;
  isAgencyOwner: boolean;
  includeMainActions: boolean;
}

export function getActionTypesByVirtualState(
  ad: FullAd,
  { isEnabledBTTForFeaturedAd, isAgencyOwner, includeMainActions }: Circumstances,
): readonly AdCTAActionType[] {
  const options =
    (includeMainActions && ad.virtualState && WITH_MAIN_ACTIONS[ad.virtualState]) ||
    findActions(ad, isEnabledBTTForFeaturedAd).options;
  if (!isAgencyOwner || !ad.virtualState || !ASSIGNABLE.includes(ad.virtualState)) {
    return options;
  }
  const hasAgentAssigned = ad.agents.length > 0;
  return hasAgentAssigned
    ? [...options, AgentAction.CHANGE_AGENT, AgentAction.REMOVE_AGENT]
    : [...options, AgentAction.ASSIGN_AGENT];
}
