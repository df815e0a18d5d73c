export { getI18n, useI18n, useLanguage, useLocale } from "./access";
export { _, CustomI18n, i18n, loadCatalog } from "./i18n";
export { joinWithCommas } from "./joinWithCommas";
export { getLanguageName, isRTLLanguage, Language, RTLLanguages } from "./languages";
export { ensureRTL, restartApp, restartInDirectionOf } from "./restart";
export type { Catalog, Translator } from "./types";
export { setLanguage, useSetLanguage } from "./useSetLanguage";
export { withSubject } from "./withSubject";
