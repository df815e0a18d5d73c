import { AdUtils, type AdVirtualState, type FullAd } from "src/domain";

export type AdAction =
  | "edit"
  | "republish"
  | "remove"
  | "markAsSold"
  | "learnMore"
  | "sellFaster"
  | "post"
  | "deactivate"
  | "delete";

export interface Offered {
  /** In the card's footer. */
  buttons: readonly AdAction[];
  /** In the sheet behind the dots. */
  options: readonly AdAction[];
}

export const NOTHING: Offered = { buttons: [], options: [] };

const USUAL: Readonly<Record<AdVirtualState, Offered>> = {
  active: { buttons: ["edit", "sellFaster"], options: ["markAsSold", "deactivate"] },
  featured: { buttons: ["edit", "markAsSold"], options: ["deactivate"] },
  elite: { buttons: ["edit", "markAsSold"], options: ["deactivate"] },
  moderation_pending: { buttons: ["edit", "sellFaster"], options: ["delete"] },
  featured_pending: NOTHING,
  elite_pending: NOTHING,
  moderation_soft_reject: { buttons: ["learnMore", "edit"], options: ["delete"] },
  moderation_hard_reject: { buttons: ["remove", "learnMore"], options: [] },
  limited: { buttons: ["edit", "post"], options: ["delete"] },
  expired: { buttons: ["markAsSold", "republish"], options: ["edit", "delete"] },
  outdated: { buttons: ["remove", "markAsSold"], options: [] },
  disabled: { buttons: ["remove", "republish"], options: [] },
  sold: { buttons: ["remove"], options: [] },
};

/** For an ad that holds a product which its state does not show. */
const PROMOTED: Partial<typeof USUAL> = {
  active: { ...USUAL.active, buttons: [] },
  moderation_pending: { buttons: [], options: ["edit", "delete"] },
};

/** What the owner can do with the ad from its card. */
export function findActions(ad: FullAd, mayBoostFeaturedAd: boolean): Offered {
  const { virtualState } = ad;
  if (!virtualState) {
    return NOTHING;
  }
  if (virtualState === "featured" && mayBoostFeaturedAd) {
    return USUAL.active;
  }
  const isPromoted = AdUtils.isEliteAd(ad) || AdUtils.isFeaturedAd(ad);
  return (isPromoted && PROMOTED[virtualState]) || USUAL[virtualState] || NOTHING;
}
