export { getI18n, type I18nSnapshot, useI18n, useLanguage, useLocale } from "./access";
export { _, type CatalogLoader, CustomI18n, i18n, loadCatalog } from "./i18n";
export { joinWithCommas } from "./joinWithCommas";
export { getLanguageName, isRTLLanguage, Language, RTLLanguages } from "./languages";
export { ensureRTL, restartApp } from "./restart";
export type { Catalog, MessageValues, Translate, Translator } from "./types";
export { setLanguage, useSetLanguage } from "./useSetLanguage";
