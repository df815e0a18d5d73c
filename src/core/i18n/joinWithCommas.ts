import { i18n } from "./i18n";
import { isRTLLanguage } from "./languages";

/**
 * Names one after the other, with the comma of the person's script. A list that begins with a number, as in "1، 2", has no
 * letter there to tell its direction.
 */
export const joinWithCommas = (items: readonly unknown[]): string =>
  items.join(isRTLLanguage(i18n.language) ? "، " : ", ").replace(/^(?=[\d,]+،)/, "\u200f");
