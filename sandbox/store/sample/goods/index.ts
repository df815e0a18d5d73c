import type { Text } from "../../types.ts";
import { BUSINESS } from "./business.ts";
import { ELECTRONICS } from "./electronics.ts";
import { HOME } from "./home.ts";
import { LEISURE } from "./leisure.ts";

/** Something people sell, with its usual price and the subject of its photos. */
interface Goods {
  en: string;
  ar: string;
  price: [from: number, to: number];
  picture: string;
  /** What its seller says about it first. */
  details: Text;
}

const read = (list: string): Goods[] =>
  list
    .trim()
    .split(/\n(?! )/)
    .map((lines) => {
      const [goods = [], details = []] = lines.split("\n").map((line) => line.trim().split("|"));
      const [en = "", ar = "", range = "", picture = ""] = goods;
      const [from = 0, to = 0] = range.split("-").map(Number);
      return { en, ar, price: [from, to], picture, details: { en: details[0] ?? "", ar: details[1] ?? "" } };
    });

const GOODS = new Map(
  Object.entries({ ...ELECTRONICS, ...HOME, ...LEISURE, ...BUSINESS }).map(([slug, list]) => [
    slug,
    read(list),
  ]),
);

/** What is sold in the category with this slug. */
export const goodsOf = (slug: string): Goods[] => GOODS.get(slug) ?? [];

const firstWord = (title: string) => title.split(" ")[0] ?? "";

export const brandOf = ({ en }: Goods): string => firstWord(en);

const ARABIC: Record<string, string> = {
  Apple: "أبل",
  Asus: "أسوس",
  Garmin: "غارمن",
  Google: "غوغل",
  HP: "إتش بي",
  Huawei: "هواوي",
  Samsung: "سامسونغ",
};

const BRANDS = new Map(
  [...GOODS].map(([slug, list]) => {
    const names = new Map(
      list.map((goods) => [brandOf(goods), ARABIC[brandOf(goods)] ?? firstWord(goods.ar)]),
    );
    return [slug, [...names].map(([en, ar]) => ({ en, ar }))];
  }),
);

/** The brands of a category, as its titles begin with them. */
export const brandsOf = (slug: string): { en: string; ar: string }[] => BRANDS.get(slug) ?? [];
