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

const MASCULINE_UNIT = /(يوم|أسبوع|شهر)(?= |$)/;

/** The library leaves out some of the marks that the app's own texts have. */
const SPELLINGS: readonly [written: RegExp, right: string][] = [
  [/ثواني/, "ثوانٍ"],
  [/شهرا(?= |$)/, "شهرًا"],
  [/تقريب(?:ا|اً)$/, "تقريبًا"],
];

const spell = (text: string): string =>
  SPELLINGS.reduce((spelt, [written, right]) => spelt.replace(written, right), text);

/** A span of time always follows "منذ", which puts a dual into the genitive; 11 to 99 take the accusative. */
function agreeWithCount(text: string, count: number): string {
  if (count === 2) {
    return text.replace(DUAL_ENDING, "ين");
  }
  return count % 100 > 10
    ? text.replace(MASCULINE_UNIT, "$1ًا")
    : text.replace(/سنة واحد(?= |$)/, "سنة واحدة");
}

/** Arabic with the months as Lebanon calls them. */
export const lebaneseLocale: Locale = {
  ...ar,
  localize: { ...ar.localize, month: (month) => MONTHS[month] ?? "" },
  formatDistance: (token, count, options) =>
    spell(agreeWithCount(ar.formatDistance(token, count, options), count)),
};
