import { FeaturedBusinessUtils } from "../../business/featuredBusinessUtils";
import { AdContactInfoRole } from "../../constants";
import { hasRole } from "../../roles";
import type { AdContactInfo } from "../../types";
import type { MaybeAd } from "./readableAd";

type UserID = string | null | undefined;

export const isOwnerOfAd = (ad: MaybeAd, userExternalID: UserID): boolean =>
  Boolean(userExternalID) && ad?.userExternalID === userExternalID;

export const isAgentOfAd = (ad: MaybeAd, userExternalID: UserID): boolean =>
  Boolean(userExternalID) && (ad?.agents?.some((agent) => agent.userExternalID === userExternalID) ?? false);

export const canEditAd = (ad: MaybeAd, userExternalID: UserID): boolean =>
  isOwnerOfAd(ad, userExternalID) || isAgentOfAd(ad, userExternalID);

/** The number that buyers see, where the seller shows one. */
export function getPhoneNumberUsed(
  contactInfo: Partial<AdContactInfo> | null | undefined,
  ad: MaybeAd,
): string | null | undefined {
  if (hasRole(contactInfo, AdContactInfoRole.SHORT_NUMBER)) {
    return ad?.agency?.shortNumber;
  }
  return hasRole(contactInfo, AdContactInfoRole.PHONE) ? contactInfo?.mobile : undefined;
}

export const shouldShowDeliveryCTAOnSearch = (ad: MaybeAd): boolean =>
  ad?.isDeliverable === true && hasRole(ad.contactInfo, AdContactInfoRole.SHOW_BUY_WITH_DELIVERY_ON_SEARCH);

export const shouldShowAgencyLogo = (ad: MaybeAd): boolean =>
  Boolean(ad?.agency?.logo?.url) && !FeaturedBusinessUtils.isDisableAdCardLogo(ad?.agency);
