/*
 * Follows a draft to the service and back. A sample draft is turned into the request body, serve
 * rebuilds the ad that the service would return from it, and the result is compared with what the
 * seller entered. Tables of cases then cover the prices, hidden-field defaults and delivery values
 * on their own.
 */
import { describe, expect, it } from "vitest";
import { transformFullAdForDraftAd } from "../ads/transformAd";
import type { DraftAd, DraftAdDTO, FullAdDocument } from "../types";
import { transformDraftAdPhotosToImageData, transformPickerImageDataToImageUploadData } from "./draftPhotos";
import { mapDeliveryInfo, mapExtraFields, transformDraftAdToDTO } from "./transformDraftAd";

/**
 * The url and src differ, so a mix-up of the two shows in the results.
 */
const photo = (externalID: string, state: "success" | "failed" | "loading", id?: number) => ({
  url: `https://images.test/${externalID}`,
  externalID,
  id,
  src: `file:///${externalID}.jpg`,
  state,
});

/**
 * Several edge cases sit in this one draft: two price types at once, a failed photo between two
 * uploaded ones, an uploaded photo without an id, measures entered as text and an empty width.
 */
const draft: DraftAd = {
  id: 17,
  externalID: "900017",
  title: "Car",
  description: "Runs well",
  category: {
    id: 5,
    externalID: "50",
    name: "Cars",
    displayName: "Cars",
    slug: "cars-for-sale",
    level: 1,
    parentID: 1,
    displayPriority: 1,
    children: [],
    roles: [],
    locationDepthLimits: null,
    configurations: {},
  },
  location: { id: 2, externalID: "1-2", name: "Beirut", slug: "beirut", level: 1 },
  extraFields: {
    price_type: ["price", "arranged"],
    price: 9000,
    secondary_price: 5,
    make: "7",
    new_used: "2",
  },
  photos: {
    externalIDs: ["a", "b", "c"],
    a: photo("a", "success", 41),
    b: photo("b", "failed"),
    c: photo("c", "success"),
  },
  contactInfo: { name: "Rima", mobile: "+9613000000", roles: ["show_phone_number"] },
  deliveryInformation: {
    weight: "2.5",
    height: "10",
    width: "",
    pickupAddressID: 3,
    deliveryType: "SELF_DELIVERY",
  },
  purpose: "for-sale",
  slug: "car-900017",
  userExternalID: "u1",
};
/**
 * The draft's new_used is "2", which is not among hideForValues, yet mileage still gets its
 * default: mapExtraFields looks only at whether the value is missing.
 */
const conditions = {
  mileage: { relatedFieldName: "new_used", defaultFieldValue: "1", hideForValues: ["1"] },
};

/** The ad that the service has once it has taken the payload. */
const serve = (dto: DraftAdDTO): FullAdDocument => ({
  ...JSON.parse("{}"),
  format: "full",
  id: dto.id,
  externalID: dto.external_id,
  title: dto.title,
  title_l1: dto.title,
  description: dto.description,
  description_l1: dto.description,
  extraFields: dto.extra_fields,
  contactInfo: dto.contact_info,
  photos: dto.photos.map(({ id, external_id, url, order_index }) => ({
    id: id ?? null,
    externalID: external_id,
    url,
    orderIndex: order_index,
  })),
  category: [{ id: 5, externalID: dto.category_id, level: 1 }],
  location: [{ id: 2, externalID: dto.location_id, level: 1 }],
  deliveryInformation: dto.delivery_information && {
    weight: dto.delivery_information.weight,
    height: dto.delivery_information.height,
    pickupAddressID: dto.delivery_information.pickup_address_id,
    deliveryType: dto.delivery_information.delivery_type,
  },
});

/**
 * A pass through JSON drops undefined keys and keeps null, as happens to a request body.
 */
const sent = (value: unknown) => JSON.parse(JSON.stringify(value));

describe("a draft ad", () => {
  it("is sent in the service's form", () => {
    // Of the two price types "arranged" wins and the price stays. Photo c moves up to index 1
    // because b is left out, and the empty width is passed on as it is.
    expect(sent(transformDraftAdToDTO(draft, conditions))).toEqual({
      id: 17,
      external_id: "900017",
      title: "Car",
      description: "Runs well",
      location_id: "1-2",
      photos: [
        { order_index: 0, external_id: "a", is_main: true, url: "https://images.test/a", id: 41 },
        { order_index: 1, external_id: "c", is_main: false, url: "https://images.test/c" },
      ],
      extra_fields: {
        price_type: "arranged",
        price: 9000,
        secondary_price: 5,
        make: "7",
        new_used: "2",
        mileage: "1",
      },
      category_id: "50",
      area: 0,
      purpose: "for-sale",
      user_external_id: "u1",
      type: "general",
      state: "pending",
      source: "korda",
      slug: "car-900017",
      contact_info: { name: "Rima", mobile: "+9613000000", roles: ["show_phone_number"] },
      delivery_information: {
        weight: 2.5,
        height: 10,
        width: "",
        pickup_address_id: 3,
        delivery_type: "SELF_DELIVERY",
      },
    });
  });

  // The body goes through JSON before serve reads it, so a value lost in transit would be missing
  // here too.
  it("comes back from the service with all that the seller entered", () => {
    const ad = transformFullAdForDraftAd(serve(sent(transformDraftAdToDTO(draft, conditions))));
    // toMatchObject ignores further keys, so the normalized price type and the added mileage do
    // not matter here.
    expect(ad).toMatchObject({
      title: "Car",
      description: "Runs well",
      extraFields: { price: 9000, secondary_price: 5, make: "7", new_used: "2" },
      contactInfo: draft.contactInfo,
      deliveryInformation: { weight: 2.5, height: 10, pickupAddressID: 3, deliveryType: "SELF_DELIVERY" },
    });
    // Photo b failed to upload, so it was never in the body.
    expect(ad.photos.map(({ externalID, url }) => [externalID, url])).toEqual([
      ["a", "https://images.test/a"],
      ["c", "https://images.test/c"],
    ]);
  });

  // Covers a draft with no location, category or contact, and with a photo record that lacks even
  // its externalIDs list.
  it("that is new goes with the service's defaults", () => {
    const dto = sent(
      transformDraftAdToDTO({ id: null, extraFields: null, photos: {}, isUploaded: false }, {}),
    );
    // Null extra fields give an empty object at once, before prices are mapped, so no price of 0
    // appears. Title and description are undefined and vanish in JSON.
    expect(dto).toEqual({
      id: 0,
      external_id: null,
      location_id: "",
      photos: [],
      extra_fields: {},
      category_id: "",
      area: 0,
      purpose: "for-sale",
      type: "general",
      state: "pending",
      source: "korda",
      delivery_information: null,
    });
  });

  it("shows its uploaded photos in order", () => {
    // Photo c, third in the draft, has orderIndex 1, and its missing id becomes null.
    expect(transformDraftAdPhotosToImageData(draft.photos)).toEqual([
      { url: "https://images.test/a", src: "file:///a.jpg", orderIndex: 0, externalID: "a", id: 41 },
      { url: "https://images.test/c", src: "file:///c.jpg", orderIndex: 1, externalID: "c", id: null },
    ]);
    // Without a src of its own, a picked photo uses its url for both.
    expect(transformPickerImageDataToImageUploadData({ url: "file:///d.jpg", externalID: "d" })).toEqual({
      url: "file:///d.jpg",
      externalID: "d",
      src: "file:///d.jpg",
      state: "loading",
    });
  });
});

// A free ad loses its price. Several types without "arranged" become "price", as does a list
// holding just an empty text. With no price type at all, the price defaults to 0; with "arranged"
// and no price, the key is undefined and drops out in JSON.
it.each([
  [null, {}],
  [
    { price_type: "free", price: 100 },
    { price_type: "free", price: null, secondary_price: null },
  ],
  [
    { price_type: ["exchange", "free"], price: 5 },
    { price_type: "price", price: 5 },
  ],
  [
    { price_type: [""], price: 5 },
    { price_type: "price", price: 5 },
  ],
  [{ price_type: ["arranged"] }, { price_type: "arranged" }],
  [{ make: "7" }, { make: "7", price: 0 }],
])("extra fields %j are sent as %j", (extraFields, expected) => {
  expect(sent(mapExtraFields(extraFields, {}))).toEqual(expected);
});

// Null counts as missing, while an entered mileage is kept.
it.each([
  [{}, "1"],
  [{ mileage: null }, "1"],
  [{ mileage: "45000" }, "45000"],
])("mileage of %j is sent as %s", (extraFields, mileage) => {
  expect(mapExtraFields(extraFields, conditions).mileage).toBe(mileage);
});

// The empty weight becomes 0.1 and "10" the number 10, but "ten" would be NaN and so stays text.
// Length and pickup address were not given, so JSON drops them.
it("delivery without a weight or type gets the service's own, and what is no number stays as entered", () => {
  expect(sent(mapDeliveryInfo({ weight: "", height: "10", width: "ten", deliveryType: null }))).toEqual({
    weight: 0.1,
    height: 10,
    width: "ten",
    delivery_type: "SERVICE_DELIVERY",
  });
});
