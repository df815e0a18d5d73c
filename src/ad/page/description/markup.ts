import { PHONE_MARKER } from "src/core";

export const PHONE_TAG = "phone";

const FORMATTING_TAG = /&lt;(\/?(?:b|strong|i|em|u|p|br|ul|ol|li)) ?\/?&gt;/gi;

const escapeBrackets = (text: string) => text.replaceAll("<", "&lt;").replaceAll(">", "&gt;");

/**
 * A seller's text as HTML. Plain formatting tags stay and all else reads as it was written; only the first marker of a
 * removed number becomes the phone element.
 */
export const toMarkup = (text: string, phoneText: string): string =>
  escapeBrackets(text)
    .replace(FORMATTING_TAG, "<$1>")
    .replace(PHONE_MARKER, () => `<${PHONE_TAG}>${escapeBrackets(phoneText)}</${PHONE_TAG}>`);
