import type { Translator } from "../i18n/types";

export const Currency = {
  BHD: "BHD",
  EGP: "EGP",
  JOD: "JOD",
  KWD: "KWD",
  LBP: "LBP",
  USD: "USD",
  OMR: "OMR",
  Rs: "Rs",
  QAR: "QAR",
  SR: "SR",
} as const;
export type Currency = (typeof Currency)[keyof typeof Currency];

export const CurrencyUtils = {
  /** The currency's label in the active language. */
  localize(currency: string, i18n: Translator): string {
    switch (currency) {
      case Currency.BHD:
        return i18n._("BHD");
      case Currency.EGP:
        return i18n._("EGP");
      case Currency.JOD:
        return i18n._("JOD");
      case Currency.KWD:
        return i18n._("KWD");
      case Currency.LBP:
        return i18n._("LL");
      case Currency.OMR:
        return i18n._("OMR");
      case Currency.QAR:
        return i18n._("QAR");
      case Currency.Rs:
        return i18n._("Rs");
      case Currency.SR:
        return i18n._("SR");
      case Currency.USD:
        return i18n._("USD");
      default:
        return String(currency).toUpperCase();
    }
  },
};
