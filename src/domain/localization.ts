import { BRANDING, i18n, type LocalizationOptions, transformLocalizedField } from "src/core";

const TWIN_ENDING = "_l1";

/** A document once its texts are in one language: none of them has a twin any more, at any depth. */
export type Localized<Document> = Document extends readonly unknown[]
  ? { [Index in keyof Document]: Localized<Document[Index]> }
  : Document extends object
    ? {
        [Field in keyof Document as Field extends `${string}_l1` ? never : Field]: Localized<Document[Field]>;
      }
    : Document;

export const currentLocalization = (): LocalizationOptions => ({
  activeLanguage: i18n.language,
  primaryLanguage: BRANDING.primaryLanguage,
  isMergedIndexEnabled: BRANDING.enableMergedIndex,
});

function localizeValue(value: unknown, options: LocalizationOptions): unknown {
  if (typeof value !== "object" || value === null) {
    return value;
  }
  if (Array.isArray(value)) {
    return value.map((entry) => localizeValue(entry, options));
  }
  const source = value as Record<string, unknown>;
  const copy: Record<string, unknown> = {};
  for (const key in source) {
    if (!key.endsWith(TWIN_ENDING)) {
      copy[key] = localizeValue(source[key], options);
    }
  }
  for (const key in source) {
    if (key.endsWith(TWIN_ENDING)) {
      const field = key.slice(0, -TWIN_ENDING.length);
      // An empty translation would leave a blank on the screen.
      copy[field] = transformLocalizedField(source, field, options)[field] || source[field];
    }
  }
  return copy;
}

/** A copy of the document with every text in the active language. */
export const localize = <Document extends object>(
  document: Document,
  options = currentLocalization(),
): Localized<Document> => localizeValue(document, options) as Localized<Document>;
