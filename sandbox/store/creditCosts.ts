import type { AdProductCreditCost } from "src/domain";
import type { Text } from "./types.ts";

type Product = AdProductCreditCost["productBundle"]["products"][number];

export interface CreditCost extends AdProductCreditCost {
  name: Text;
}

const cost = (
  externalID: string,
  [en, ar]: [string, string],
  credits: number,
  ...products: Product[]
): CreditCost => ({ externalID, name: { en, ar }, credits, productBundle: { products } });

const posting: Product = { type: "ad_limit_bump", durationDays: 60 };
const featured = (durationDays: number): Product => ({ type: "featured_ad", durationDays });
const elite = (durationDays: number): Product => ({ type: "elite_ad", durationDays });
const autoBoost = (durationDays: number): Product => ({ type: "auto_refresh_ad", durationDays });

/** What credits buy. */
export const CREDIT_COSTS: readonly CreditCost[] = [
  cost(
    "post-featured-7",
    ["Post Ad, featured for 7 days", "نشر إعلان مميز لمدة 7 أيام"],
    10,
    posting,
    featured(7),
  ),
  cost("post", ["Post Ad", "نشر إعلان"], 5, posting),
  cost(
    "post-elite-30",
    ["Post Ad, elite for 30 days", "نشر إعلان نخبة لمدة 30 يومًا"],
    30,
    posting,
    elite(30),
  ),
  cost("featured-7", ["Featured for 7 days", "مميز لمدة 7 أيام"], 6, featured(7)),
  cost("featured-15", ["Featured for 15 days", "مميز لمدة 15 يومًا"], 9, featured(15)),
  cost("elite-7", ["Elite for 7 days", "نخبة لمدة 7 أيام"], 12, elite(7)),
  cost("auto-boost-7", ["Auto boost for 7 days", "رفع تلقائي لمدة 7 أيام"], 4, autoBoost(7)),
];

/** Also what is no longer on offer, but still stands in the logs. */
export const ALL_CREDIT_COSTS: readonly CreditCost[] = [
  ...CREDIT_COSTS,
  cost(
    "post-auto-boost-1",
    ["Post Ad, auto boost for 1 day", "نشر إعلان مع رفع تلقائي ليوم واحد"],
    5,
    posting,
    autoBoost(1),
  ),
  cost("refresh", ["Refresh", "تحديث الإعلان"], 4, { type: "refresh", durationDays: 1 }),
];
