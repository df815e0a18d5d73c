/** The indexes of the marketplace: one of ads for both languages, the others for one language each. */
export const SearchIndexes = {
  ADS: "kivo-lb-production-ads-en",
  LOCATIONS: { en: "kivo-lb-production-locations-en", ar: "kivo-lb-production-locations-ar" },
  QUERIES: {
    en: "kivo-lb-production-frequent-search-queries-en",
    ar: "kivo-lb-production-frequent-search-queries-ar",
  },
} as const;
