import { CategoryUtils } from "../../categories/categoryUtils";
import { AdExtraFieldsKeys } from "../../constants";
import type { AdCategory, Location } from "../../types";
import { deepestOf, extraFieldOf, type MaybeAd } from "./readableAd";

/** The value of "new_used" that marks a new item. */
export const NEW_AD_CONDITION = "1";

/** Fields that an ad of a car or a property shows as highlights, with the names of their icons. */
export const HIGHLIGHTED_FIELDS_CONFIG: Readonly<Record<string, string | undefined>> = {
  [AdExtraFieldsKeys.MILEAGE]: "millage_1",
  [AdExtraFieldsKeys.YEAR]: "calendar",
  [AdExtraFieldsKeys.PETROL]: "fuel-type",
  [AdExtraFieldsKeys.TRANSMISSION]: "transmission",
  [AdExtraFieldsKeys.ENGINE_CAPACITY]: "engine",
  // The icon depends on the ad.
  [AdExtraFieldsKeys.CONDITION]: undefined,
  [AdExtraFieldsKeys.TYPE]: "property-type",
  [AdExtraFieldsKeys.AREA]: "area",
  area: "area",
  [AdExtraFieldsKeys.BATHROOMS]: "bathroom",
  [AdExtraFieldsKeys.ROOMS]: "bedroom",
  [AdExtraFieldsKeys.FURNISHED]: "furnished",
  [AdExtraFieldsKeys.OWNERSHIP]: "ownership",
};

export const getLeafCategory = (ad: MaybeAd): AdCategory | undefined => deepestOf(ad?.category);
export const getTopLevelCategory = (ad: MaybeAd): AdCategory | undefined => ad?.category?.[0];
export const getLeafLocation = (ad: MaybeAd): Location | undefined => deepestOf(ad?.location);

const isNew = (ad: MaybeAd): boolean => {
  const condition = extraFieldOf(ad, AdExtraFieldsKeys.CONDITION);
  return condition === NEW_AD_CONDITION || condition === "new";
};

/** Whether the ad is of a new car. */
export const isAdInNewCondition = (ad: MaybeAd): boolean =>
  CategoryUtils.isOfCarsType(ad?.category?.at(-1)) && isNew(ad);

export const isHighlightedField = (attribute: string, ad: MaybeAd): boolean =>
  attribute in HIGHLIGHTED_FIELDS_CONFIG &&
  (CategoryUtils.isOfCarsType(getLeafCategory(ad)) ||
    CategoryUtils.isOfPropertiesType(getTopLevelCategory(ad)));

export function getHighlightedFieldIcon(attribute: string, ad: MaybeAd): string | undefined {
  if (attribute === AdExtraFieldsKeys.CONDITION && CategoryUtils.isOfCarsType(getLeafCategory(ad))) {
    return isNew(ad) ? "new-car" : "used-car";
  }
  return HIGHLIGHTED_FIELDS_CONFIG[attribute];
}
