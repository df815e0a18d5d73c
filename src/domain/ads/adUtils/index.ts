import * as badges from "./adBadges";
import * as categories from "./adCategories";
import * as contacts from "./adContacts";
import * as fields from "./adFields";
import * as photos from "./adPhotos";
import * as products from "./adProducts";
import * as states from "./adStates";

/** What screens and sagas ask about an ad of either format. */
export const AdUtils = {
  ...badges,
  ...categories,
  ...contacts,
  ...fields,
  ...photos,
  ...products,
  ...states,
  hasNewAdConditionSubtitle: categories.isAdInNewCondition,
};
export type { ActionableBadge, NonActionableBadge } from "./adBadges";
export type { ReadableAd } from "./readableAd";
