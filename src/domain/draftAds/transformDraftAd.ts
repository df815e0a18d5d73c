import { ensureArray } from "src/core";
import {
  AdExtraFieldsKeys,
  AdPurpose,
  AdState,
  AdType,
  DeliveryServiceType,
  PRICE_TYPES_WITH_PRICE,
  PriceType,
} from "../constants";
import type {
  DeliveryInformationDTO,
  DraftAd,
  DraftAdDTO,
  DraftDeliveryInformation,
  ExtraFields,
  ExtraFieldValue,
  RenderingConditions,
} from "../types";
import { transformDraftAdPhotosToImageDTO } from "./draftPhotos";

/** The service takes an item without a weight for a letter. */
const LEAST_WEIGHT = 0.1;

/** One price type out of those chosen in the form. */
function normalizePriceType(value: ExtraFieldValue | undefined): string | number | boolean {
  const [first, ...others] = ensureArray(value).filter(Boolean);
  if (!first) {
    return PriceType.FIXED_PRICE;
  }
  if (others.length === 0) {
    return first;
  }
  return [first, ...others].includes(PriceType.NEGOTIABLE) ? PriceType.NEGOTIABLE : PriceType.FIXED_PRICE;
}

function mapPrices(extraFields: ExtraFields): ExtraFields {
  const { PRICE, PRICE_TYPE, SECONDARY_PRICE } = AdExtraFieldsKeys;
  if (!(PRICE_TYPE in extraFields)) {
    return { [PRICE]: extraFields[PRICE] || 0 };
  }
  const priceType = normalizePriceType(extraFields[PRICE_TYPE]);
  const hasPrice = PRICE_TYPES_WITH_PRICE.some((withPrice) => withPrice === priceType);
  return {
    [PRICE_TYPE]: priceType,
    [PRICE]: hasPrice ? extraFields[PRICE] : null,
    [SECONDARY_PRICE]: hasPrice ? extraFields[SECONDARY_PRICE] : null,
  };
}

/** The extra fields as the service takes them: fields that the form may hide never go without a value. */
export function mapExtraFields(
  extraFields: ExtraFields | null | undefined,
  conditions: RenderingConditions,
): ExtraFields {
  if (!extraFields) {
    return {};
  }
  const defaults = Object.entries(conditions).map(([attribute, { defaultFieldValue }]) => [
    attribute,
    extraFields[attribute] ?? defaultFieldValue,
  ]);
  return { ...extraFields, ...mapPrices(extraFields), ...Object.fromEntries(defaults) };
}

/** The reverse for an ad of the service: what a hidden field was sent with is nothing that a person has entered. */
export function withoutHiddenDefaults(
  extraFields: ExtraFields,
  conditions: RenderingConditions,
): ExtraFields {
  const hidden = Object.entries(conditions).filter(
    ([attribute, { relatedFieldName, defaultFieldValue, hideForValues }]) =>
      hideForValues.includes(extraFields[relatedFieldName] ?? null) &&
      String(extraFields[attribute]) === String(defaultFieldValue),
  );
  return { ...extraFields, ...Object.fromEntries(hidden.map(([attribute]) => [attribute, null])) };
}

/** Entered texts become numbers; what is none stays, so that the service refuses it by name. */
function toNumber<Value extends string | number | null | undefined>(value: Value): Value | number {
  const number = value ? Number(value) : Number.NaN;
  return Number.isNaN(number) ? value : number;
}

export const mapDeliveryInfo = (
  information: DraftDeliveryInformation | null | undefined,
): DeliveryInformationDTO | null =>
  information
    ? {
        weight: toNumber(information.weight || LEAST_WEIGHT),
        height: toNumber(information.height),
        width: toNumber(information.width),
        length: toNumber(information.length),
        pickup_address_id: information.pickupAddressID,
        delivery_type: information.deliveryType ?? DeliveryServiceType.SERVICE_DELIVERY,
      }
    : null;

/** The body that publishes the draft. */
export const transformDraftAdToDTO = (draft: DraftAd, conditions: RenderingConditions): DraftAdDTO => ({
  id: draft.id || 0,
  external_id: draft.externalID || null,
  title: draft.title,
  description: draft.description,
  location_id: draft.location?.externalID ?? "",
  photos: transformDraftAdPhotosToImageDTO(draft.photos),
  extra_fields: mapExtraFields(draft.extraFields, conditions),
  category_id: draft.category?.externalID ?? "",
  area: draft.area || 0,
  purpose: draft.purpose || AdPurpose.FOR_SALE,
  user_external_id: draft.userExternalID,
  type: draft.type || AdType.GENERAL,
  state: AdState.PENDING,
  source: "korda",
  slug: draft.slug,
  contact_info: draft.contactInfo,
  delivery_information: mapDeliveryInfo(draft.deliveryInformation),
});
