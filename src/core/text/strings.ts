/** A phone number without "+" and its country's calling code. */
export const stripCountryPrefix = (
  phoneNumber: string | null | undefined,
  callingCode: string | number,
): string => phoneNumber?.replace(`+${callingCode}`, "") ?? "";

const ARABIC_ZERO = "٠".charCodeAt(0);

export const transformArabicNumbersToEnglish = (text: string): string =>
  text.replace(/[٠-٩]/g, (digit) => String(digit.charCodeAt(0) - ARABIC_ZERO));
