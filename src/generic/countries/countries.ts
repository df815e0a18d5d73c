import { Language } from "src/core";
import { layoutDirection } from "src/platform/layoutDirection";
import { CODES_IN_ARABIC_ORDER, COUNTRY_ROWS } from "./data";

export interface Country {
  /** ISO 3166-1 alpha-2, in upper case. */
  countryCode: string;
  /** The flag, as text. */
  readonly icon: string;
  /** By language. */
  name: Readonly<Record<string, string>>;
  /** Digits without "+". */
  callingCode: string;
}

const REGIONAL_LETTER_A = 0x1f1e6;

const drawFlag = (countryCode: string): string =>
  [...countryCode]
    .map((letter) => String.fromCodePoint(REGIONAL_LETTER_A + letter.charCodeAt(0) - "A".charCodeAt(0)))
    .join("");

function readRow(row: string): Country {
  const [countryCode = "", callingCode = "", english = "", arabic = ""] = row.split("|");
  return {
    countryCode,
    callingCode,
    // Drawn for the rows in sight only: the module loads with the start.
    get icon() {
      return drawFlag(countryCode);
    },
    name: { [Language.ENGLISH]: english, [Language.ARABIC]: arabic },
  };
}

const inEnglishOrder = COUNTRY_ROWS.map(readRow);

function putInArabicOrder(): Country[] {
  const byCode = new Map(inEnglishOrder.map((country) => [country.countryCode, country]));
  return CODES_IN_ARABIC_ORDER.flatMap((code) => byCode.get(code) ?? []);
}

/** In the order of the language in use. */
export const Countries: readonly Country[] = layoutDirection.isRTL ? putInArabicOrder() : inEnglishOrder;
