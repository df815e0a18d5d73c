import { EMPTY_ARRAY, i18n } from "src/core";
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import type { AdProduct, AdVirtualState } from "../../constants";
import { AdUtils } from ".";
import type { ReadableAd } from "./readableAd";

const path = (...slugs: string[]) =>
  slugs.map((slug, level) => ({ id: level, externalID: String(level), level, name: slug, slug }));

const car = (extraFields: ReadableAd["extraFields"]): ReadableAd => ({
  category: path("vehicles", "cars-for-sale"),
  extraFields,
});
const flat: ReadableAd = { category: path("properties", "apartments-flats"), extraFields: { rooms: 3 } };
const job: ReadableAd = { category: path("jobs", "drivers"), extraFields: {} };

describe("badges", () => {
  const ad: ReadableAd = {
    format: "lite",
    isSellerVerified: true,
    videoCount: 1,
    panoramaCount: 0,
    isDeliverable: true,
    category: path("property-for-sale"),
    adTags: [
      { name: "A", order: 0 },
      { name: "B", order: 3 },
    ],
  };
  const namesOf = (badges: readonly { type: string; name?: string }[]) =>
    badges.map(({ type, name }) => name ?? type);

  it("stand in the order of their numbers, fixed ones before tags of the same number", () => {
    expect(namesOf(AdUtils.getBadges(ad))).toEqual(["verified_seller", "A", "video", "delivery", "B"]);
    expect(namesOf(AdUtils.getBadges(ad, 2))).toEqual(["verified_seller", "A"]);
    expect(AdUtils.getBadges(ad, 0)).toHaveLength(5);
    expect(AdUtils.getBadges(null)).toBe(EMPTY_ARRAY);
  });

  it("that open something are told from those that don't", () => {
    expect(namesOf(AdUtils.getNonActionableBadges(ad))).toEqual(["purpose", "A", "delivery", "B"]);
    expect(namesOf(AdUtils.getActionableBadges(ad))).toEqual(["video"]);
  });
});

describe("products", () => {
  const now = new Date("2026-03-01T12:00:00Z");
  const inDays = (days: number) => now.getTime() / 1000 + days * 86_400;
  const adWith = (virtualState: AdVirtualState, days: number): ReadableAd => ({
    virtualState,
    activeProducts: {
      elite_ad: { appliedAt: 1, expiresAt: inDays(days) },
      auto_refresh_ad: { appliedAt: 2, expiresAt: inDays(days + 1) },
    },
  });

  beforeEach(() => {
    vi.useFakeTimers({ now });
  });
  afterEach(() => {
    vi.useRealTimers();
  });

  it.each<[AdVirtualState, AdProduct, number, number | undefined]>([
    ["elite", "elite", 3, 3],
    ["elite", "btt", 3, 4],
    ["elite", "autoboost", 3, 4],
    ["elite", "featured", 3, undefined],
    ["active", "elite", 3, undefined],
    ["expired", "btt", 3, undefined],
    ["elite", "elite", 0.1, 0],
    ["elite", "elite", 0.5, 1],
    ["elite", "elite", -0.5, undefined],
  ])("of an ad that is %s: %s ends in %s days, so %s are left", (state, product, days, expected) => {
    expect(AdUtils.getDaysLeftOfProduct(adWith(state, days), product)).toBe(expected);
  });

  it("warn when they end soon and say nothing once they have ended", () => {
    const hint = (days: number) => AdUtils.getAdStateProductHint(adWith("elite", days), i18n, "elite");
    expect(hint(0.1)).toEqual({ text: "expires today", expiresSoon: true });
    expect(hint(5)?.expiresSoon).toBe(true);
    expect(hint(6)?.expiresSoon).toBe(false);
    expect(hint(-1)).toBeUndefined();
  });
});

it.each([
  [{ bedrooms: "", rooms: 3 }, "3"],
  [{ rooms: "studio" }, "Studio"],
  [{ rooms: "0" }, "Studio"],
  [{ rooms: 0 }, "Studio"],
  [{ bedrooms: 0 }, "Studio"],
  [{}, undefined],
])("bedrooms of %j read %s", (extraFields, expected) => {
  expect(AdUtils.getBedroomsCount({ extraFields }, i18n)).toBe(expected);
});

it("jobs show a price line for a salary", () => {
  expect(AdUtils.hasPrice({ ...job, extraFields: { salary_from: 1 } })).toBe(false);
  expect(AdUtils.hasPrice({ ...job, extraFields: { salary_from: 1, salary_to: 2 } })).toBe(true);
  expect(AdUtils.hasPrice({ ...flat, extraFields: { salary_period: "1" } })).toBe(false);
  expect(AdUtils.hasPrice({ ...job, price: 5 })).toBe(true);
});

it("cars and properties highlight fields, with an icon for the car's condition", () => {
  expect(AdUtils.isHighlightedField("type", flat)).toBe(true);
  expect(AdUtils.isHighlightedField("make", flat)).toBe(false);
  expect(AdUtils.isHighlightedField("type", job)).toBe(false);
  expect(AdUtils.getHighlightedFieldIcon("new_used", car({ new_used: "1" }))).toBe("new-car");
  expect(AdUtils.getHighlightedFieldIcon("new_used", car({ new_used: "2" }))).toBe("used-car");
  expect(AdUtils.getHighlightedFieldIcon("new_used", flat)).toBeUndefined();
  expect(AdUtils.getHighlightedFieldIcon("mileage", car({}))).toBe("millage_1");
});

it("the leaf category is the last of the deepest", () => {
  const [top, middle, leaf] = path("a", "b", "c");
  const twin = { ...leaf, slug: "d" } as NonNullable<typeof leaf>;
  expect(
    AdUtils.getLeafCategory({ category: [twin, top, middle, leaf].flatMap((entry) => entry ?? []) }),
  ).toEqual(leaf);
  expect(AdUtils.getLeafCategory({ category: [] })).toBeUndefined();
  expect(AdUtils.getLeafCategory(null)).toBeUndefined();
});

it("only owners and agents may edit an ad, and nobody owns one without signing in", () => {
  const ad: ReadableAd = { agents: [{ externalID: "a", userExternalID: "u2", name: "" }] };
  expect(AdUtils.canEditAd({ ...ad, userExternalID: "u1" }, "u1")).toBe(true);
  expect(AdUtils.canEditAd(ad, "u2")).toBe(true);
  expect(AdUtils.canEditAd(ad, "u3")).toBe(false);
  expect(AdUtils.canEditAd(ad, undefined)).toBe(false);
});

it.each<[AdVirtualState, boolean, boolean, boolean]>([
  // state, active, searchable, editable
  ["elite", true, true, true],
  ["featured_pending", false, true, false],
  ["active", true, true, true],
  ["limited", false, false, true],
  ["moderation_soft_reject", false, false, true],
  ["disabled", false, false, false],
])("an ad that is %s", (virtualState, isActive, isSearchable, isEditable) => {
  const ad = { virtualState };
  expect([AdUtils.isActiveAd(ad), AdUtils.isSearchableAd(ad), AdUtils.isEditableAd(ad)]).toEqual([
    isActive,
    isSearchable,
    isEditable,
  ]);
});

it("the delivery button on cards needs a deliverable ad and a seller who wants it", () => {
  const contactInfo = { name: "", mobile: "", roles: ["show_buy_with_delivery_on_search_page" as const] };
  expect(AdUtils.shouldShowDeliveryCTAOnSearch({ format: "lite", isDeliverable: true, contactInfo })).toBe(
    true,
  );
  expect(AdUtils.shouldShowDeliveryCTAOnSearch({ format: "lite", isDeliverable: true })).toBe(false);
  expect(AdUtils.shouldShowDeliveryCTAOnSearch({ format: "full", contactInfo })).toBe(false);
});
