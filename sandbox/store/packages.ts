import type { Text } from "./types.ts";

export interface ProductItem {
  type: string;
  quantity: number;
  /** Days. */
  duration: number | null;
  frequency?: number;
}

export interface PackageSeed {
  packageID: number;
  role: "single" | "multiple";
  name: Text;
  valueProposition: Text;
  /** USD, before the factor of the category. */
  price: number;
  discountPrice?: number;
  /** Marks the offer that the shop recommends. */
  label?: Text;
  /** Units that one boost of a featured ad takes. */
  weight?: number;
  items: ProductItem[];
}

const item = (type: string, quantity: number, duration: number | null, frequency?: number): ProductItem => ({
  type,
  quantity,
  duration,
  ...(frequency ? { frequency } : {}),
});

const pack = (
  packageID: number,
  [en, ar]: [string, string],
  [reasonEn, reasonAr]: [string, string],
  price: number,
  items: ProductItem[],
  discountPrice?: number,
): PackageSeed => ({
  packageID,
  role: packageID < 200 ? "single" : "multiple",
  name: { en, ar },
  valueProposition: { en: reasonEn, ar: reasonAr },
  price,
  items,
  ...(discountPrice ? { discountPrice } : {}),
});

const ELITE: [string, string] = [
  "Shown <b>above all other ads</b> with the elite badge",
  "يظهر <b>فوق كل الإعلانات</b> مع شارة النخبة",
];
const FEATURED: [string, string] = ["Up to <b>10 times more views</b>", "مشاهدات أكثر <b>حتى 10 أضعاف</b>"];
const BOOST: [string, string] = ["Back to the <b>top of the list</b>", "العودة إلى <b>أعلى القائمة</b>"];
const MORE: [string, string] = ["Post beyond your <b>free ads</b>", "انشر أكثر من <b>إعلاناتك المجانية</b>"];

/** What can be bought: for one ad ("single") or for many. */
export const PACKAGES: readonly PackageSeed[] = [
  pack(101, ["Elite for 7 days", "نخبة لمدة 7 أيام"], ELITE, 24, [item("elite_ad", 1, 7)]),
  pack(102, ["Elite for 15 days", "نخبة لمدة 15 يومًا"], ELITE, 42, [item("elite_ad", 1, 15)], 36),
  pack(103, ["Featured for 7 days", "مميز لمدة 7 أيام"], FEATURED, 9, [item("featured_ad", 1, 7)]),
  pack(104, ["Featured for 15 days", "مميز لمدة 15 يومًا"], FEATURED, 16, [item("featured_ad", 1, 15)], 14),
  pack(105, ["Boost to top", "رفع إلى الأعلى"], BOOST, 3, [item("refresh_ad", 1, null)]),
  pack(106, ["Auto boost for 15 days", "رفع تلقائي لمدة 15 يومًا"], BOOST, 10, [
    item("auto_refresh_ad", 1, 15, 3),
  ]),
  {
    ...pack(107, ["Post one more ad", "نشر إعلان إضافي"], MORE, 5, [item("ad_limit_bump", 1, 30)]),
    label: { en: "Most popular", ar: "الأكثر طلبًا" },
  },
  pack(108, ["Post one more ad, featured for 7 days", "نشر إعلان إضافي مميز لمدة 7 أيام"], MORE, 12, [
    item("ad_limit_bump", 1, 30),
    item("featured_ad", 1, 7),
  ]),
  pack(109, ["Post one more ad with auto boost", "نشر إعلان إضافي مع رفع تلقائي"], MORE, 13, [
    item("ad_limit_bump", 1, 30),
    item("auto_refresh_ad", 1, 30, 5),
  ]),
  {
    ...pack(110, ["3 boosts to top", "3 مرات رفع إلى الأعلى"], BOOST, 8, [item("refresh_ad", 3, null)]),
    weight: 3,
  },
  pack(111, ["Elite for 3 days, featured for 15 days", "نخبة لمدة 3 أيام ومميز لمدة 15 يومًا"], ELITE, 22, [
    item("elite_ad", 1, 3),
    item("featured_ad", 1, 15),
  ]),
  pack(
    201,
    ["5 elite ads for 15 days", "5 إعلانات نخبة لمدة 15 يومًا"],
    ELITE,
    180,
    [item("elite_ad", 5, 15)],
    150,
  ),
  pack(
    202,
    ["5 featured ads for 15 days", "5 إعلانات مميزة لمدة 15 يومًا"],
    FEATURED,
    70,
    [item("featured_ad", 5, 15)],
    60,
  ),
  pack(
    203,
    ["20 featured ads for 30 days", "20 إعلانًا مميزًا لمدة 30 يومًا"],
    FEATURED,
    320,
    [item("featured_ad", 20, 30)],
    260,
  ),
  pack(204, ["10 boosts to top", "10 مرات رفع إلى الأعلى"], BOOST, 26, [item("refresh_ad", 10, 60)], 22),
  pack(205, ["Auto boost of all ads for 30 days", "رفع تلقائي لكل الإعلانات لمدة 30 يومًا"], BOOST, 95, [
    item("auto_refresh_category", 1, 30, 3),
  ]),
  pack(206, ["Post 10 more ads", "نشر 10 إعلانات إضافية"], MORE, 42, [item("ad_limit_bump", 10, 30)], 35),
  pack(207, ["Post 30 more ads", "نشر 30 إعلانًا إضافيًا"], MORE, 110, [item("ad_limit_bump", 30, 60)], 95),
  pack(
    208,
    ["Post 10 more ads, featured for 7 days", "نشر 10 إعلانات إضافية مميزة لمدة 7 أيام"],
    MORE,
    105,
    [item("ad_limit_bump", 10, 30), item("featured_ad", 10, 7)],
    90,
  ),
  pack(210, ["Post 5 more ads", "نشر 5 إعلانات إضافية"], MORE, 22, [item("ad_limit_bump", 5, 30)]),
  pack(209, ["Post 10 more ads with auto boost", "نشر 10 إعلانات إضافية مع رفع تلقائي"], MORE, 115, [
    item("ad_limit_bump", 10, 30),
    item("auto_refresh_ad", 10, 30, 5),
  ]),
  pack(211, ["1 elite ad for 30 days", "إعلان نخبة واحد لمدة 30 يومًا"], ELITE, 70, [item("elite_ad", 1, 30)]),
  pack(212, ["3 elite ads for 7 days", "3 إعلانات نخبة لمدة 7 أيام"], ELITE, 63, [item("elite_ad", 3, 7)]),
  pack(213, ["1 elite ad for 7 days", "إعلان نخبة واحد لمدة 7 أيام"], ELITE, 24, [item("elite_ad", 1, 7)]),
  pack(
    214,
    ["2 featured ads for 7 days", "إعلانان مميزان لمدة 7 أيام"],
    FEATURED,
    18,
    [item("featured_ad", 2, 7)],
    15,
  ),
  pack(215, ["1 boost to top", "رفع إلى الأعلى مرة واحدة"], BOOST, 3, [item("refresh_ad", 1, null)]),
  pack(216, ["Daily boost for 7 days", "رفع يومي لمدة 7 أيام"], BOOST, 12, [
    item("auto_refresh_ad", 1, 7, 1),
  ]),
  pack(217, ["Daily boost for 15 days", "رفع يومي لمدة 15 يومًا"], BOOST, 21, [
    item("auto_refresh_ad", 1, 15, 1),
  ]),
  pack(218, ["Post 3 more ads", "نشر 3 إعلانات إضافية"], MORE, 13.5, [item("ad_limit_bump", 3, null)]),
  pack(219, ["Post 1 featured ad for 30 days", "نشر إعلان مميز لمدة 30 يومًا"], MORE, 28, [
    item("ad_limit_bump", 1, 30),
    item("featured_ad", 1, 30),
  ]),
  pack(220, ["Post 1 more ad with a daily boost", "نشر إعلان إضافي مع رفع يومي"], MORE, 15, [
    item("ad_limit_bump", 1, 30),
    item("auto_refresh_ad", 1, 7, 1),
  ]),
];

/** What an offer is called: package, category and place. */
export const offerID = (packageID: number, categoryExternalID: string, locationExternalID: string): string =>
  `${packageID}_${categoryExternalID}_${locationExternalID}`;
