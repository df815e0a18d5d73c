import type { Locale } from "date-fns";
import { ar } from "date-fns/locale/ar";

const MONTHS = [
  "كانون الثاني",
  "شباط",
  "آذار",
  "نيسان",
  "أيار",
  "حزيران",
  "تموز",
  "آب",
  "أيلول",
  "تشرين الأول",
  "تشرين الثاني",
  "كانون الأول",
];

const DUAL_ENDING = /ان(?= |$)/;

/** Arabic with the months as Lebanon calls them. */
export const lebaneseLocale: Locale = {
  ...ar,
  localize: { ...ar.localize, month: (month) => MONTHS[month] ?? "" },
  // A span of time always follows "منذ", which puts a dual into the genitive.
  formatDistance(token, count, options) {
    const text = ar.formatDistance(token, count, options);
    return count === 2 ? text.replace(DUAL_ENDING, "ين") : text;
  },
};
