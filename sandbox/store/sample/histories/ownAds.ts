/*
 * Plants ads for known sellers from short wishes that name a category and a place by slug. The
 * known seller gets a fixed list and an older one, the long-time seller a long run of sold goods;
 * the last two pass through a step that shifts their dates into the past. Each list ends in
 * postAds, which looks up the category and the place, lets the scene's factory invent the rest and
 * stores the result in the ads table. Categories and locations must therefore be in the scene
 * beforehand.
 */
import { DAY } from "../../../time.ts";
import type { Ad } from "../../types.ts";
import type { User } from "../../user.ts";
import type { Seller } from "../ads/index.ts";
import type { Scene } from "./index.ts";

/**
 * A wish for one ad. An omitted photo count or set of changes reaches the factory as undefined, an
 * omitted product as null.
 */
export interface OwnAd {
  /**
   * Like the place, a slug that has to match exactly, or postAds throws.
   */
  category: string;
  place: string;
  product?: "elite" | "featured";
  /** For how many more days it is boosted automatically. */
  boostedDays?: number;
  photoCount?: number;
  /**
   * Handed to the factory, whereas the extra fields below are merged in after the ad has been
   * made.
   */
  changes?: Partial<Ad>;
  /** Values to lay over the invented ones. */
  extraFields?: Ad["extraFields"];
}

/**
 * A script and a javascript: link sit among ordinary headings, lists and links. If a page ran the
 * script, its title would change, which makes the mistake visible.
 */
const REJECTION = {
  en: `<h3>Your ad was not published</h3>
<p>It does not follow our posting rules:</p>
<ul><li>The photos show a product that may not be sold.</li><li>The title holds a phone number.</li></ul>
<p>Read the <a href="https://example.com/en/terms">posting rules</a> or <a href="javascript:alert(1)">learn more</a>.</p>
<script>document.title = "should never run";</script>`,
  ar: `<h3>لم يتم نشر إعلانك</h3>
<p>الإعلان لا يتوافق مع قواعد النشر:</p>
<ul><li>تُظهر الصور منتجًا لا يجوز بيعه.</li><li>يحتوي العنوان على رقم هاتف.</li></ul>
<p>اقرأ <a href="https://example.com/ar/terms">قواعد النشر</a> أو <a href="javascript:alert(1)">اعرف المزيد</a>.</p>
<script>document.title = "should never run";</script>`,
};

const LONG_DESCRIPTION = {
  en: `Family car, bought new and always kept in a garage.
All services at the dealer, the last one in spring.
New tyres, new battery, two keys.
No accidents and no paint work.
Fuel use in the city is about 9 litres.
The tow bar stays on the car, the child seat is included.
Call me after 5 pm: [redacted phone number]`,
  ar: `سيارة عائلية، تم شراؤها جديدة وبقيت دائمًا في المرآب.
كل أعمال الصيانة لدى الوكالة، آخرها في الربيع.
إطارات جديدة وبطارية جديدة ومفتاحان.
بدون حوادث أو إعادة دهان.
الاستهلاك داخل المدينة حوالي 9 لترات.
قضيب الجر يبقى مع السيارة وكرسي الأطفال مشمول.
اتصل بي بعد الخامسة مساءً: [redacted phone number]`,
};

const OWN_ADS: OwnAd[] = [
  { category: "mobile-phones", place: "sassine", photoCount: 7 },
  {
    category: "cars-for-sale",
    place: "sassine",
    photoCount: 4,
    product: "featured",
    boostedDays: 4,
    changes: { description: LONG_DESCRIPTION },
    extraFields: { features: ["1", "2", "3", "4", "5", "6", "7", "8", "9", "10", "11"], color: "" },
  },
  { category: "living-room", place: "hamra", photoCount: 1, product: "elite" },
  { category: "laptops", place: "sassine", photoCount: 2 },
  { category: "bicycles", place: "jounieh", photoCount: 2, changes: { state: "pending" } },
  { category: "women-clothing", place: "sassine", photoCount: 1, changes: { state: "inactive" } },
  { category: "cameras", place: "hamra", photoCount: 2, changes: { state: "sold" } },
  {
    category: "antiques-collections",
    place: "sassine",
    photoCount: 1,
    changes: {
      state: "rejected",
      stateMessage: { en: "Your ad breaks our posting rules", ar: "إعلانك يخالف قواعد النشر" },
      longMessage: REJECTION,
    },
  },
  {
    category: "toys",
    place: "sassine",
    photoCount: 1,
    changes: { state: "soft_rejected", stateMessage: { en: "", ar: "" }, longMessage: { en: "", ar: "" } },
  },
  { category: "books", place: "hamra", photoCount: 1, changes: { state: "limited" } },
  { category: "kitchen-appliances", place: "hamra", photoCount: 1, changes: { state: "expired" } },
  { category: "services", place: "sassine", photoCount: 0, changes: { state: "limited" } },
];

/**
 * No place, because backdate sets the same one for all older ads.
 */
type OlderAd = Omit<OwnAd, "place">;

const SOLD_GOODS = ["books", "toys", "shoes-bags", "decoration-lighting", "video-games", "kids-clothing"];

/**
 * Goes round the six categories, so 30 ads give five of each and 120 give twenty. The remainder
 * stays inside the list, so the fallback only satisfies the type of an indexed read.
 */
const soldAds = (count: number): OlderAd[] =>
  Array.from({ length: count }, (_, index) => ({
    category: SOLD_GOODS[index % SOLD_GOODS.length] ?? "books",
    changes: { state: "sold" },
  }));

/**
 * Takes milliseconds and returns whole seconds. Days may be negative or a fraction: 0.25 gives a
 * moment six hours ahead.
 */
const inDays = (now: number, days: number) => Math.floor(now / 1000 + days * DAY);

/** Dates the ads back by months, each a day before the last. */
const backdate = (now: number, ads: readonly OlderAd[]): OwnAd[] =>
  ads.map((ad, index) => ({
    ...ad,
    place: "sassine",
    photoCount: 1,
    changes: {
      createdAt: inDays(now, -130 - index),
      updatedAt: inDays(now, -100 - index),
      expiresAt: inDays(now, -100 - index),
      ...ad.changes,
    },
  }));

/** Ads of the known seller, in every state that an ad can be in. */
export const fillOwnAds = (scene: Scene) => postOwnAds(scene, scene.known.seller, OWN_ADS);

/** Older ones, which bring the remaining states and two more pages. */
export function addOlderOwnAds(scene: Scene): void {
  const { known, now } = scene;
  // The position decides the age: the first ad is created 130 days ago, the last of the 34 is
  // created 163 days ago. An ad's own changes win over these dates, so the smart watch expires in
  // 20 days, not 100 days ago.
  const older = backdate(now, [
    {
      category: "smart-watches",
      boostedDays: 0.25,
      changes: { expiresAt: inDays(now, 20) },
      extraFields: { "free-ad-commission": "1" },
    },
    { category: "tablets", product: "featured", changes: { state: "pending" } },
    { category: "televisions", product: "elite", changes: { state: "pending" } },
    { category: "gym-fitness", changes: { state: "expired" } },
    ...soldAds(30),
  ]);
  postOwnAds(scene, known.seller, older);
}

/** More than the badge of the list can count. */
export const fillLongHistory = (scene: Scene) =>
  postOwnAds(scene, scene.known.longTimeSeller, backdate(scene.now, soldAds(120)));

const postOwnAds = (scene: Scene, user: User, ads: readonly OwnAd[]) =>
  postAds(scene, { user, agencyExternalID: null, agentExternalID: null }, ads);

export function postAds(
  { tables, factory, categories, now }: Scene,
  seller: Seller,
  ads: readonly OwnAd[],
): void {
  for (const { category, place, product, boostedDays, photoCount, changes, extraFields } of ads) {
    const planted = categories.find((candidate) => candidate.category.slug === category);
    const location = tables.locations.find(({ slug }) => slug === place);
    // Stops at a misspelt slug instead of silently leaving an ad out. Ads stored earlier in the
    // same list remain.
    if (planted === undefined || location === undefined) {
      throw new Error(`There is no category ${category} or place ${place}`);
    }
    const wish = { planted, place: location, seller, product: product ?? null, photoCount, changes };
    const ad = factory.create(wish);
    // The boost starts three days back whatever its length, so 4 boosted days span seven in all.
    // Undefined or 0 days add no product.
    const boost = boostedDays && {
      auto_refresh_ad: { appliedAt: inDays(now, -3), expiresAt: inDays(now, boostedDays) },
    };
    // The boost joins the products the ad already has, and wished extra fields replace invented
    // ones of the same name. An expired ad may not end in the future: a later date is cut to now,
    // an earlier one stays.
    tables.ads.put({
      ...ad,
      expiresAt: ad.state === "expired" ? Math.min(ad.expiresAt, inDays(now, 0)) : ad.expiresAt,
      activeProducts: { ...ad.activeProducts, ...(boost || {}) },
      extraFields: { ...ad.extraFields, ...extraFields },
    });
  }
}
