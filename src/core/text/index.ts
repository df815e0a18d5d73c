export { isPaymentSuccessLink, isValidUrl, omitAuthFromURL } from "./addresses";
export { emojiPattern } from "./emoji";
export {
  computeIndexName,
  type LocalizationOptions,
  transformLocalizedField,
  useActiveIndexName,
} from "./localization";
export {
  escapeRegex,
  PHONE_MARKER,
  positiveNumberRegex,
  regexFromString,
  searchHitRegex,
  urlPattern,
} from "./patterns";
export {
  leftToRight,
  leftToRightInput,
  readWordsOrNumber,
  stripCountryPrefix,
  tidyWordsOrNumber,
  toPlainLetters,
  toScriptLiteral,
  transformArabicNumbersToEnglish,
  withoutDictationMark,
} from "./strings";
