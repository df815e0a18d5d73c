/*
 * Describes the banners of the home page and derives from them the list of pictures to be drawn.
 * Each banner refers to its pictures by ID, and the second list holds a picture under each of
 * those IDs, so both have to come from the same source.
 */
import type { Picture } from "../records.ts";

const FIRST_PICTURE = 1101;

/**
 * The position counts: it gives the identifier and the picture IDs. The first banner has 1101 and
 * 1102, the third 1105 and 1106, so moving an entry renumbers its pictures.
 */
const BANNERS = [
  {
    action: "in_app",
    path: "/safety",
    title: { en: "Trade safely", ar: "تداول بأمان" },
    claim: {
      en: ["Meet in public, check the item,", "and only then pay."],
      ar: ["التقِ في مكان عام وافحص المنتج", "قبل أن تدفع"],
    },
    colours: ["#8f0f1c", "#dc3a32"],
    photo: { subject: "suv", variant: 10 },
  },
  {
    action: "external_link",
    path: "/sell-faster",
    title: { en: "Sell faster", ar: "بِع أسرع" },
    claim: {
      en: ["Good photos and a fair price", "bring buyers the same day."],
      ar: ["صور واضحة وسعر منصف", "تجلب المشترين في اليوم نفسه"],
    },
    colours: ["#16294d", "#3765ad"],
    photo: { subject: "living-room", variant: 3 },
  },
  {
    action: "not_clickable",
    path: "",
    title: { en: "We deliver", ar: "نوصل طلبك" },
    claim: {
      en: ["Buy from anywhere in Lebanon", "and get it at your door."],
      ar: ["اشترِ من أي مكان في لبنان", "واستلم عند باب بيتك"],
    },
    colours: ["#0f3f38", "#2a8570"],
    photo: { subject: "box-truck", variant: 10 },
  },
] as const;

/** One for each kind of press. The last has only its full picture. */
export const HOME_BANNERS = BANNERS.map((banner, index) => ({
  ...banner,
  identifier: `banner-${index + 1}`,
  picture: { en: FIRST_PICTURE + 2 * index, ar: FIRST_PICTURE + 2 * index + 1 },
  hasThumbnails: index < BANNERS.length - 1,
}));

/**
 * Two pictures for each banner, English before Arabic, which makes six in rising order of ID.
 */
export const BANNER_PICTURES = HOME_BANNERS.flatMap(({ picture, title, claim, colours, photo }) =>
  (["en", "ar"] as const).map(
    (language): Picture => ({
      id: picture[language],
      kind: "banner",
      language,
      title: title[language],
      claim: claim[language],
      colours,
      photo,
    }),
  ),
);
