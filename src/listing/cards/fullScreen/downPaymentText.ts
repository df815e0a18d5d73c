import { _, BRANDING, CurrencyUtils, formatNumber, i18n } from "src/core";

export function getDownPaymentText(amount: number, shortText: boolean): string {
  if (amount === 0) {
    return _("0% Down Payment");
  }
  return _("{currency} {downPayment} Down Payment", {
    currency: CurrencyUtils.localize(BRANDING.currency, i18n),
    downPayment: shortText
      ? formatNumber(amount, "0.00a").replace(".00", "").toUpperCase()
      : formatNumber(amount),
  });
}
