export { isPaymentSuccessLink, isValidUrl, omitAuthFromURL, type PaymentLinkResult } from "./addresses";
export { emojiPattern } from "./emoji";
export {
  computeIndexName,
  type IndexNames,
  type LocalizationOptions,
  transformLocalizedField,
  useActiveIndexName,
} from "./localization";
export { escapeRegex, positiveNumberRegex, regexFromString, searchHitRegex, urlPattern } from "./patterns";
export {
  leftToRight,
  leftToRightInput,
  stripCountryPrefix,
  toScriptLiteral,
  transformArabicNumbersToEnglish,
} from "./strings";
