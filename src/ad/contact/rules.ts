import { selectCategoryByExternalID } from "src/categories/selectors";
import { Resource, type RootState } from "src/core";
import { type Ad, AdContactInfoRole, AdUtils, CategoryRole, hasRole } from "src/domain";
import { selectUserExternalID } from "src/session";
import { ContactActionType } from "../constants";
import { selectContactInfoPhone, selectFetchFor } from "../selectors";

/** Strangers never chat, and get a number only in categories that show numbers to everyone. */
export function selectNeedsLogin(state: RootState, type: ContactActionType, ad: Ad): boolean {
  const category = selectCategoryByExternalID(state, AdUtils.getLeafCategory(ad)?.externalID);
  const isOpenToAll = type !== ContactActionType.CHAT && hasRole(category, CategoryRole.SHOW_PHONE_NUMBER);
  return !isOpenToAll && !selectUserExternalID(state);
}

/** The number to call for this ad; never that of another ad. */
export function selectNumberOfAd(state: RootState, ad: Ad): string | undefined {
  const shortNumber = hasRole(ad.contactInfo, AdContactInfoRole.SHORT_NUMBER) && ad.agency?.shortNumber;
  return (
    shortNumber ||
    (selectFetchFor(state, Resource.AD_CONTACT_INFO, ad.externalID) && selectContactInfoPhone(state))
  );
}
