/*
 * Chooses between English and Arabic for a request and shapes bilingual texts for the documents.
 */
import type { Context } from "hono";
import type { Text, Words } from "../store/index.ts";

export type Language = "en" | "ar";

/**
 * Only the start of the header counts: "ar-EG,en" is Arabic, "en,ar" is English, and so is a
 * missing header.
 */
export const languageOf = (context: Context): Language =>
  context.req.header("accept-language")?.startsWith("ar") ? "ar" : "en";

/**
 * Words may be one plain string, which then serves both languages.
 */
export const inLanguage = (words: Words, language: Language): string =>
  typeof words === "string" ? words : words[language];

/** The field in English, and its Arabic twin under the name with "_l1". */
export function twins<Name extends string, Value extends string | string[] | null>(
  name: Name,
  en: Value,
  ar: Value,
): Record<Name | `${Name}_l1`, Value> {
  // The cast is needed because TypeScript widens computed keys to string.
  return { [name]: en, [`${name}_l1`]: ar } as Record<Name | `${Name}_l1`, Value>;
}

export const textTwins = <Name extends string>(name: Name, { en, ar }: Text) => twins(name, en, ar);
