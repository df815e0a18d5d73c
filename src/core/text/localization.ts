import { BRANDING, SEARCH_INSTANCE } from "../config";
import { useLanguage } from "../i18n";

export interface LocalizationOptions {
  activeLanguage: string;
  primaryLanguage: string;
  isMergedIndexEnabled: boolean;
}

/**
 * The field in the active language: documents of the merged index carry the second language beside it, as "title_l1"
 * beside "title". Old documents lack it and show the first.
 */
export function transformLocalizedField<Key extends string, Document extends { [K in Key]?: unknown }>(
  document: Document,
  field: Key,
  { activeLanguage, primaryLanguage, isMergedIndexEnabled }: LocalizationOptions,
): Record<Key, Document[Key]> {
  const second = (document as Record<string, unknown>)[`${field}_l1`];
  const isSecond = isMergedIndexEnabled && activeLanguage !== primaryLanguage;
  const value = isSecond ? ((second ?? document[field]) as Document[Key]) : document[field];
  return { [field]: value } as Record<Key, Document[Key]>;
}

interface IndexNames {
  ads: string;
  locations: string;
  frequentSearchQueries: string;
}

/** The search cluster's indexes for a language. */
export function computeIndexName(language: string): IndexNames {
  const adsLanguage = BRANDING.enableMergedIndex ? BRANDING.primaryLanguage : language;
  return {
    ads: `${SEARCH_INSTANCE.adsIndex}-${adsLanguage}`,
    locations: `${SEARCH_INSTANCE.locationsIndex}-${language}`,
    frequentSearchQueries: `${SEARCH_INSTANCE.frequentSearchQueries}-${language}`,
  };
}

export const useActiveIndexName = (): IndexNames => computeIndexName(useLanguage());
