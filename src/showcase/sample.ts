import { i18n } from "src/core";

/** An example text in the language on show. */
export const sample = (english: string, arabic: string): string =>
  i18n.language === "ar" ? arabic : english;
