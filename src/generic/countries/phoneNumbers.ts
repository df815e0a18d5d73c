import {
  type PhoneNumber,
  parseIncompletePhoneNumber,
  parsePhoneNumberFromString,
  searchPhoneNumbersInText,
} from "libphonenumber-js/max";
import { BRANDING } from "src/core";

type CountryCode = NonNullable<PhoneNumber["country"]>;

/** Reads a number that begins with "+" and its calling code. */
const readInternationalNumber = (text: string): PhoneNumber | undefined =>
  parsePhoneNumberFromString(text, { extract: false });

export const getPhoneNumberCountry = (phoneNumber: string): string | undefined =>
  readInternationalNumber(phoneNumber)?.country;

/** In North America, mobile numbers look like those of landlines. */
const isMaybeMobile = (type: ReturnType<PhoneNumber["getType"]>): boolean =>
  type === "MOBILE" || type === "FIXED_LINE_OR_MOBILE";

export function isPhoneNumberValid(phoneNumber: string, onlyMobile: boolean): boolean {
  const number = readInternationalNumber(phoneNumber);
  return number?.isValid() === true && (!onlyMobile || isMaybeMobile(number.getType()));
}

/** Also finds numbers in the national form of the app's country. */
export const containsPhoneNumber = (text: string): boolean =>
  !searchPhoneNumbersInText(text, BRANDING.countryCode as CountryCode)
    [Symbol.iterator]()
    .next().done;

/**
 * The international form of what was typed: "+" and digits. Text that begins with "+" or "00" names its own calling code,
 * any other gets the default one.
 */
export function parsePhoneNumber(text: string | null | undefined, defaultCallingCode?: string): string {
  // Letters alone leave nothing behind: a calling code without a number would be an error that nobody sees.
  const typed = parseIncompletePhoneNumber(text?.replace("＋", "+") ?? "");
  if (!text || !typed) {
    return "";
  }
  if (/^00[1-9]/.test(typed)) {
    return parsePhoneNumber(`+${typed.slice(2)}`, defaultCallingCode);
  }
  const isInternational = typed.startsWith("+");
  const read = (entry: string) =>
    isInternational
      ? readInternationalNumber(entry)
      : parsePhoneNumberFromString(entry, { defaultCallingCode, extract: false });
  // A pasted number may come with brackets or unseen direction marks around it.
  const number = read(text) ?? read(typed);
  if (number) {
    return number.number;
  }
  return isInternational || !defaultCallingCode ? typed : `+${defaultCallingCode}${typed}`;
}
