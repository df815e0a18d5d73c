import type { Translator } from "src/core";
import { CategoryUtils } from "../../categories/categoryUtils";
import { AdExtraFieldsKeys, PriceType } from "../../constants";
import type { ExtraFieldValue } from "../../types";
import { getTopLevelCategory, isAdInNewCondition } from "./adCategories";
import { extraFieldOf, hasExtraField, type MaybeAd } from "./readableAd";

/** A flat without a separate bedroom. */
const STUDIO_VALUES: readonly unknown[] = ["0", "studio", 0];
/** The rental period that stands for none. */
const NO_RENTAL_PERIOD = "5";

const PROPERTY_SUBTITLE = [
  AdExtraFieldsKeys.BATHROOMS,
  AdExtraFieldsKeys.ROOMS,
  AdExtraFieldsKeys.AREA,
  "area",
];
const SUBTITLE = [
  ...PROPERTY_SUBTITLE,
  AdExtraFieldsKeys.DOWN_PAYMENT,
  AdExtraFieldsKeys.INSTALLMENT_PLAN,
  AdExtraFieldsKeys.FT_UNIT,
  AdExtraFieldsKeys.YEAR,
  AdExtraFieldsKeys.MILEAGE,
];

const hasAnyExtraField = (ad: MaybeAd, attributes: readonly string[]): boolean =>
  attributes.some((attribute) => hasExtraField(ad, attribute));

export function getPrice(ad: MaybeAd): number | undefined {
  const price = extraFieldOf(ad, AdExtraFieldsKeys.PRICE);
  return price === undefined || price === null || price === "" ? undefined : Number(price);
}

export function getBedroomsCount(ad: MaybeAd, i18n: Translator): string | undefined {
  const bedrooms = extraFieldOf(ad, "bedrooms");
  const rooms = bedrooms || bedrooms === 0 ? bedrooms : extraFieldOf(ad, AdExtraFieldsKeys.BEDROOMS);
  if (STUDIO_VALUES.includes(rooms)) {
    return i18n._("Studio");
  }
  return rooms ? String(rooms) : undefined;
}

export const getBathroomsCount = (ad: MaybeAd): ExtraFieldValue | undefined =>
  extraFieldOf(ad, AdExtraFieldsKeys.BATHROOMS);

export const getArea = (ad: MaybeAd): ExtraFieldValue | undefined =>
  extraFieldOf(ad, AdExtraFieldsKeys.AREA) || extraFieldOf(ad, "area");

export const getAreaUnit = (ad: MaybeAd, i18n: Translator): string =>
  String(extraFieldOf(ad, AdExtraFieldsKeys.FT_UNIT) || i18n._("m²"));

export const getMileage = (ad: MaybeAd): ExtraFieldValue | undefined =>
  extraFieldOf(ad, "kilometers") || extraFieldOf(ad, AdExtraFieldsKeys.MILEAGE);

const hasPriceType = (ad: MaybeAd, ...priceTypes: PriceType[]): boolean =>
  priceTypes.some((priceType) => priceType === extraFieldOf(ad, AdExtraFieldsKeys.PRICE_TYPE));

export const isNegotiable = (ad: MaybeAd): boolean => hasPriceType(ad, PriceType.NEGOTIABLE);

export const shouldShowPriceType = (ad: MaybeAd): boolean =>
  hasPriceType(ad, PriceType.NEGOTIABLE, PriceType.FREE, PriceType.EXCHANGE);

export const hasSecondaryPrice = (ad: MaybeAd): boolean =>
  Boolean(extraFieldOf(ad, AdExtraFieldsKeys.SECONDARY_PRICE));

export const showNegotiableTag = (ad: MaybeAd): boolean => isNegotiable(ad) && !hasSecondaryPrice(ad);

export const shouldShowRentalPeriod = (ad: MaybeAd): boolean =>
  hasExtraField(ad, AdExtraFieldsKeys.RENTAL_PERIOD) &&
  extraFieldOf(ad, AdExtraFieldsKeys.RENTAL_PERIOD) !== NO_RENTAL_PERIOD;

/** Whether the ad's card has a price line; jobs show their salary there. */
export function hasPrice(ad: MaybeAd): boolean {
  if (ad?.price || hasExtraField(ad, AdExtraFieldsKeys.PRICE)) {
    return true;
  }
  return (
    CategoryUtils.isOfJobsType(getTopLevelCategory(ad)) &&
    (hasExtraField(ad, AdExtraFieldsKeys.SALARY_PERIOD) ||
      (hasExtraField(ad, AdExtraFieldsKeys.SALARY_FROM) && hasExtraField(ad, AdExtraFieldsKeys.SALARY_TO)))
  );
}

export const hasSubtitle = (ad: MaybeAd): boolean => hasAnyExtraField(ad, SUBTITLE) || isAdInNewCondition(ad);

export const hasPropertySubtitle = (ad: MaybeAd): boolean =>
  CategoryUtils.isOfPropertiesType(getTopLevelCategory(ad)) && hasAnyExtraField(ad, PROPERTY_SUBTITLE);
