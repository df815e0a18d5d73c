import { i18n } from "./i18n";
import { isRTLLanguage } from "./languages";

/** Names one after the other, with the comma of the person's script. */
export const joinWithCommas = (items: readonly unknown[]): string =>
  items.join(isRTLLanguage(i18n.language) ? "، " : ", ");
