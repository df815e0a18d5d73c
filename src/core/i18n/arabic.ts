/* What comes only with the Arabic language. */
export { default as messages } from "../catalogs/compiled/ar";
export { lebaneseLocale } from "./lebaneseLocale";
