import { FIRST_BANNER_PICTURE } from "./pictures.ts";

const BANNERS = [
  { action: "in_app", path: "/safety", title: { en: "Trade safely", ar: "تداول بأمان" } },
  { action: "external_link", path: "/sell-faster", title: { en: "Sell faster", ar: "بِع أسرع" } },
  { action: "not_clickable", path: "", title: { en: "Delivery all over Lebanon", ar: "توصيل إلى كل لبنان" } },
] as const;

/** One for each kind of press. The last has only its full picture. */
export const HOME_BANNERS = BANNERS.map((banner, index) => ({
  ...banner,
  identifier: `banner-${index + 1}`,
  picture: FIRST_BANNER_PICTURE + index,
  hasThumbnails: index < BANNERS.length - 1,
}));
