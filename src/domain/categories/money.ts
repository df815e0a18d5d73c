import { BRANDING, formatNumber, withCurrency } from "src/core";
import { AdExtraFieldsKeys } from "../constants";

const { PRICE, SECONDARY_PRICE, DOWN_PAYMENT, INSURANCE, INSURANCE_AMOUNT, SALARY_FROM, SALARY_TO } =
  AdExtraFieldsKeys;
const FIELDS_FOR_MONEY: readonly string[] = [
  PRICE,
  SECONDARY_PRICE,
  DOWN_PAYMENT,
  INSURANCE,
  INSURANCE_AMOUNT,
  SALARY_FROM,
  SALARY_TO,
];

/** Stands beneath a field for money, so that people see how their number was read. Other fields need no such text. */
export function describeMoney(attribute: string, amount: number | null): string {
  const currency = attribute === SECONDARY_PRICE ? BRANDING.availableCurrencies[1] : BRANDING.currency;
  return amount && FIELDS_FOR_MONEY.includes(attribute) ? withCurrency(formatNumber(amount), currency) : "";
}
