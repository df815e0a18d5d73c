/*
 * Converts between a draft and a full ad. On the way to an ad, gaps in the draft get neutral
 * values, and lists that a draft lacks become empty with a count of zero. On the way back, the
 * ad's photos are marked as successfully uploaded, because the draft's photo functions drop those
 * in another state when the draft is shown or sent again.
 */
import { now } from "src/core";
import { AdUtils } from "../ads/adUtils";
import { AdFormat, AdPurpose, AdState, AdType, DeliveryServiceType, ImageUploadState } from "../constants";
import type {
  AdCategory,
  AdDeliveryInformation,
  Category,
  DraftAd,
  DraftDeliveryInformation,
  FullAd,
} from "../types";
import { createDraftPhotos, transformDraftAdPhotosToImageData } from "./draftPhotos";
import { mapExtraFields } from "./transformDraftAd";

/**
 * Empty text, null, zero and text that is no number all end as null, since Number gives 0 or NaN
 * for them; "2.5" becomes 2.5.
 */
const toMeasure = (value: string | number | null | undefined) => Number(value) || null;

/**
 * Weight falls back to 0 while the other measures stay null: a weight of "" with a height of "10"
 * gives weight 0, height 10 and width null. mapDeliveryInfo, which builds the body that is sent,
 * uses its own least weight instead.
 */
const describeDelivery = (entered: DraftDeliveryInformation): AdDeliveryInformation => ({
  weight: toMeasure(entered.weight) ?? 0,
  height: toMeasure(entered.height),
  width: toMeasure(entered.width),
  length: toMeasure(entered.length),
  pickupAddressID: entered.pickupAddressID ?? null,
  deliveryType: entered.deliveryType ?? DeliveryServiceType.SERVICE_DELIVERY,
});

/** The draft as the ad page and tracking read an ad. The categories run from the top level down to its own. */
export function transformDraftAdToFullAd(draft: DraftAd, categories: readonly AdCategory[]): FullAd {
  // Read once, so that createdAt, updatedAt and timestamp are equal.
  const seconds = now() / 1000;
  // The chosen location's coordinates win over the draft's own. Without either, geography is null
  // and geo_point is empty; otherwise geo_point lists longitude before latitude.
  const geography = draft.location?.geography ?? draft.geography ?? null;
  // Holds successful uploads alone, so photoCount leaves out photos that are loading or have
  // failed.
  const photos = transformDraftAdPhotosToImageData(draft.photos);
  const { name = "", mobile = "", roles = [] } = draft.contactInfo ?? {};
  // The empty conditions passed to mapExtraFields add no defaults for hidden fields, but prices
  // are still normalized.
  return {
    id: draft.id ?? 0,
    externalID: draft.externalID ?? "",
    format: AdFormat.FULL,
    type: AdType.GENERAL,
    purpose: draft.purpose ?? AdPurpose.FOR_SALE,
    slug: "",
    title: draft.title ?? "",
    description: draft.description ?? "",
    price: Number(draft.extraFields?.price) || 0,
    extraFields: mapExtraFields(draft.extraFields, {}),
    formattedExtraFields: [],
    category: categories.map(({ id, externalID, level, name, slug }) => ({
      id,
      externalID,
      level,
      name,
      slug,
    })),
    location: draft.location ? [draft.location] : [],
    geography,
    geo_point: geography ? [geography.lng, geography.lat] : [],
    createdAt: seconds,
    updatedAt: seconds,
    timestamp: seconds,
    expiresAt: draft.expiresAt ?? 0,
    state: draft.state ?? AdState.PENDING,
    virtualState: draft.virtualState,
    stateMessage: null,
    product: draft.product ?? null,
    productInfo: draft.productInfo ?? null,
    userExternalID: draft.userExternalID ?? "",
    contactInfo: { name, mobile, roles },
    isSellerVerified: false,
    agency: null,
    agents: [],
    adTags: [],
    photos,
    photoCount: photos.length,
    videos: [],
    videoCount: 0,
    panoramas: [],
    panoramaCount: 0,
    documents: [],
    documentCount: 0,
    documentsTags: [],
    deliveryInformation: draft.deliveryInformation && describeDelivery(draft.deliveryInformation),
  };
}

/** The draft in which an ad is edited; the category is the whole record of the ad's own. */
export const transformFullAdToDraftAd = (ad: FullAd, category: Category | null): DraftAd => ({
  id: ad.id,
  externalID: ad.externalID,
  title: ad.title,
  description: ad.description ?? "",
  slug: ad.slug,
  purpose: ad.purpose,
  extraFields: ad.extraFields,
  category,
  location: AdUtils.getLeafLocation(ad),
  geography: ad.geography,
  state: ad.state,
  virtualState: ad.virtualState,
  product: ad.product,
  productInfo: ad.productInfo,
  expiresAt: ad.expiresAt ?? 0,
  userExternalID: ad.userExternalID ?? "",
  contactInfo: ad.contactInfo,
  deliveryInformation: ad.deliveryInformation ?? null,
  photos: createDraftPhotos(
    ad.photos.map(({ url, externalID, id }) => ({
      url,
      externalID,
      id,
      src: url,
      state: ImageUploadState.SUCCESS,
    })),
  ),
});
