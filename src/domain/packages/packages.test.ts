/*
 * Covers offers, quotas, orders, credits and cart entries through the public helpers of the
 * package code. Small builders supply valid objects, so a case spells out only the fields it is
 * about. Two pieces of global state are changed on the way, the clock for orders and the language
 * for credits, and each is restored after every test of its group.
 */
import { i18n, Language, loadCatalog } from "src/core";
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import type { PackageGroupKey, PackageType, ProductType } from "../constants";
import type { AdProductCreditCost, Order, PackageOffer } from "../types";
import { CreditsUtils } from "./creditsUtils";
import { OrderUtils } from "./orderUtils";
import { PackageUtils } from "./packageUtils";
import { computeQuotaData } from "./quotaUtils";
import {
  creditConsumptionLogTransformer,
  transformCreditInfo,
  transformProductPackageOrdersToDTO,
} from "./transformPackages";

/**
 * The position of an item gives its id and its duration: the first lasts 0 days, the second 7, the
 * third 14. The given fields come last and replace the defaults.
 */
const offerOf = (types: PackageType[], fields: Partial<PackageOffer> = {}): PackageOffer => ({
  packageOfferID: "1",
  price: 1,
  discountPrice: null,
  productPackage: {
    packageID: 1,
    name: "",
    description: "",
    productItems: types.map((type, id) => ({ id, type, quantity: 1, duration: id * 7 })),
  },
  ...fields,
});

// The rows also pin the order of the group tests: two featured items count as a bundle before they
// can count as featured, and a limit item beside an elite one gives limit. An offer without items
// is a limit offer.
it.each<[PackageType[], PackageGroupKey | null]>([
  [[], "limit"],
  [["ad_limit_bump", "ad_limit_bump"], "limit"],
  [["ad_limit_bump", "featured_ad"], "limit_and_featured"],
  [["featured_ad", "featured_ad"], "limit_and_featured"],
  [["ad_limit_bump", "auto_refresh_ad"], "limit_and_autoboost"],
  [["featured_ad"], "featured"],
  [["elite_ad", "refresh_ad"], "boost_to_top"],
  [["ad_limit_bump", "elite_ad"], "limit"],
  [["auto_refresh_category"], "autoboost"],
  [["elite_ad"], "elite"],
  [["featured_ad", "elite_ad"], null],
])("an offer of %j belongs to %s", (types, group) => {
  expect(PackageUtils.computePackageGroupKey(offerOf(types))).toBe(group);
});

// refresh_ad comes first and so lasts 0 days, which drops it. Comparing entries instead of objects
// makes the order of the keys count.
it("durations stand in the order of the package types, without those of 0 days", () => {
  const offer = offerOf(["refresh_ad", "ad_limit_bump", "featured_ad"]);
  expect(Object.entries(PackageUtils.computeBundleGroupKeyByDuration(offer))).toEqual([
    ["featured_ad", 14],
    ["ad_limit_bump", 7],
  ]);
});

// The limit quota takes in two package groups here: 1 + 2 + 0 used of 5 + 3 + 1. Groups without
// packages give zeros, and a key that belongs to no quota is ignored.
it("adds the packages of all groups up to four quotas", () => {
  const quotas = computeQuotaData({
    limit: [{ usages: 1, usageLimit: 5 }],
    limit_and_featured: [
      { usages: 2, usageLimit: 3 },
      { usages: 0, usageLimit: 1 },
    ],
    boost_to_top: [{ usages: 1, usageLimit: 1 }],
    unknown: [{ usages: 9, usageLimit: 9 }],
  });
  expect(Object.entries(quotas)).toEqual([
    ["limit", { used: 3, total: 9 }],
    ["elite", { used: 0, total: 0 }],
    ["featured", { used: 0, total: 0 }],
    ["boost", { used: 1, total: 1 }],
  ]);
});

// The pattern needs at least one character between the brackets, so a bare <> stays. A missing
// proposition becomes an empty string.
it("a value proposition loses its markup", () => {
  const offer = offerOf([]);
  offer.productPackage.valueProposition = "<b>More</b> views <> <I>now</I>";
  expect(PackageUtils.cleanValueProposition(offer)).toBe("More views <> now");
  expect(PackageUtils.cleanValueProposition(offerOf([]))).toBe("");
});

describe("an offer applies to an ad", () => {
  const entry = { id: 1, externalID: "50", level: 0, name: "", slug: "" };
  // The category and the location have different external IDs, so a mix-up of the two paths would
  // show.
  const ad = {
    category: [entry],
    location: [{ ...entry, externalID: "1-2" }],
    virtualState: "active" as const,
  };
  // The fourth row matches the location but names no category, which is enough to refuse. The last
  // one matches the category and fails because the ad is featured already.
  it.each([
    [{ categoryID: "50" }, "active", true],
    [{ categoryID: "50", locationID: "1-2" }, "active", true],
    [{ categoryID: "50", locationID: "9-9" }, "active", false],
    [{ locationID: "1-2" }, "active", false],
    [{}, "active", false],
    [{ categoryID: "50" }, "featured", false],
  ] as const)("of %j to one that is %s: %s", (fields, virtualState, expected) => {
    const offer = offerOf(["featured_ad"], fields);
    expect(PackageUtils.isPackageApplicableForAd(offer, { ...ad, virtualState })).toBe(expected);
  });
});

describe("an order", () => {
  // The checks compare with the current time, so the clock is stopped at a moment between the
  // order's start and its end.
  beforeEach(() => {
    vi.useFakeTimers({ now: new Date("2026-03-01T12:00:00Z") });
  });
  // Without this the stopped clock would carry over into the tests that follow.
  afterEach(() => {
    vi.useRealTimers();
  });
  // Active as it stands, with one usage left, so each row below changes the result through its own
  // fields alone.
  const order: Order = {
    id: 1,
    orderID: 1,
    status: "active",
    startDate: "2026-02-01T00:00:00Z",
    expiresAt: "2026-04-01T00:00:00Z",
    usageLimit: 5,
    usages: 4,
    productPackageOffer: offerOf([]),
  };
  // The row with the end equal to the stopped clock shows that the end itself is already expired.
  // A scheduled status with a past start is neither scheduled nor expired, yet not active either.
  // Dates that cannot be read fail both comparisons, which leaves the status to decide.
  it.each<[Partial<Order>, scheduled: boolean, expired: boolean, active: boolean]>([
    [{}, false, false, true],
    [{ usages: 5 }, false, true, false],
    [{ expiresAt: "2026-03-01T12:00:00Z" }, false, true, false],
    [{ startDate: "2026-03-02T00:00:00Z" }, true, false, false],
    [{ status: "scheduled" }, false, false, false],
    [{ startDate: "soon", expiresAt: "later" }, false, false, true],
  ])("with %j", (fields, scheduled, expired, active) => {
    const changed = { ...order, ...fields };
    expect([
      OrderUtils.isOrderScheduled(changed),
      OrderUtils.isOrderExpired(changed),
      OrderUtils.isOrderActive(changed),
    ]).toEqual([scheduled, expired, active]);
  });
});

describe("credits", () => {
  // The expected texts are translations, so both catalogs must be loaded before any label is asked
  // for.
  beforeAll(async () => {
    i18n.load({ en: await loadCatalog("en"), ar: await loadCatalog("ar") });
  });
  // The language belongs to the shared i18n object, so Arabic would otherwise remain set for later
  // tests.
  afterEach(() => {
    i18n.language = Language.ENGLISH;
  });

  // Each product lasts 7 days, the number that the summaries below contain.
  const costOf = (...types: ProductType[]): AdProductCreditCost => ({
    externalID: "1",
    credits: 1,
    productBundle: { products: types.map((type) => ({ type, durationDays: 7 })) },
  });

  it("say what the ad has become", () => {
    const labelOf = (...costs: AdProductCreditCost[]) =>
      CreditsUtils.adStatusLabelFromConsumedCredits(costs, i18n);
    // Elite wins although featured is listed first; in the next case posting wins over the
    // promotion in the same bundle.
    expect(labelOf(costOf("featured_ad"), costOf("elite_ad"))).toBe("Elite");
    expect(labelOf(costOf("ad_limit_bump", "featured_ad"))).toBe("Posted");
    // A plain refresh is not among the promotions, so there is no status to show.
    expect(labelOf(costOf("refresh"))).toBeNull();
    expect(CreditsUtils.cartSummaryLabel(costOf("ad_limit_bump"), i18n)).toBe("Post Ad");
  });

  // The bundle lists the posting first and the summary names it last. Arabic also shows that the
  // separator and the plural of the days are translated, not just the product names.
  it.each([
    [Language.ENGLISH, "Featured for 7 days & Post Ad"],
    [Language.ARABIC, "مميز لمدة 7 أيام ونشر إعلان"],
  ])("sum up a bundle in %s", (language, summary) => {
    i18n.language = language;
    expect(CreditsUtils.cartSummaryLabel(costOf("ad_limit_bump", "featured_ad"), i18n)).toBe(summary);
  });

  it("are read from either form of the balance", () => {
    expect(transformCreditInfo({ total: 100, consumed: 40, expiresAt: 9 })).toEqual({
      expiresAt: 9,
      total: 100,
      used: 40,
    });
    // The form with totalCredits also splits the credits by who used them, which the short form
    // has no fields for.
    expect(
      transformCreditInfo({
        totalCredits: 500,
        ownerConsumptions: 100,
        agentsConsumptions: 50,
        assignedToAgents: 200,
        expiresAt: null,
      }),
    ).toEqual({ expiresAt: null, total: 500, used: 100, usedByAgents: 50, assigned: 200 });
    // Null and absent amounts both become 0, so the split is still complete.
    expect(transformCreditInfo({ totalCredits: 500, ownerConsumptions: null, expiresAt: null })).toEqual({
      expiresAt: null,
      total: 500,
      used: 0,
      usedByAgents: 0,
      assigned: 0,
    });
  });

  it("are logged with the agent only where there was one", () => {
    // The row carries both languages; the result must hold only the active one, without a trace of
    // the _l1 fields.
    const row = {
      name: "Elite",
      name_l1: "نخبة",
      consumption: 3,
      products: ["elite_ad" as const],
      createdAt: 8,
      ad: { externalID: "17", photos: [], price: 5, title: "Sofa", title_l1: "أريكة" },
    };
    const agent = { name: "Sami", name_l1: "سامي" };
    const page = creditConsumptionLogTransformer({ results: [row, { ...row, agent }], count: 2, next: null });
    const entry = {
      productLabel: "Elite",
      credits: 3,
      products: ["elite_ad"],
      usedAt: 8,
      ad: { externalID: "17", photos: [], price: 5, title: "Sofa" },
    };
    // The strict comparison tells a missing key from one set to undefined, so the first entry must
    // have no agent key at all.
    expect(page).toStrictEqual({
      results: [entry, { ...entry, agent: { name: "Sami" } }],
      count: 2,
      next: null,
    });
  });
});

// A quantity of 0 is left out just like a missing one; the strict comparison would also notice
// keys set to undefined.
it("cart entries are ordered with a quantity and an ad only where they have them", () => {
  expect(
    transformProductPackageOrdersToDTO([
      { packageOfferID: "a", quantity: 0 },
      { packageOfferID: "b", quantity: 2, adID: 17 },
    ]),
  ).toStrictEqual([{ external_id: "a" }, { external_id: "b", quantity: 2, ad_id: 17 }]);
});
