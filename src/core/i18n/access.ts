import type { Locale } from "date-fns";
import { type CustomI18n, i18n } from "./i18n";

interface I18nSnapshot {
  i18n: CustomI18n;
  language: string;
  locale: Locale | undefined;
}

/** The translator as it stands now, for sagas and code outside components. */
export const getI18n = (): I18nSnapshot => ({ i18n, language: i18n.language, locale: i18n.locale });

/* The language is fixed for a run, so these subscribe to nothing. */
export const useI18n = (): CustomI18n => i18n;
export const useLanguage = (): string => i18n.language;
export const useLocale = (): Locale | undefined => i18n.locale;
