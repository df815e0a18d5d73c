/** Cell kinds of the ad lists. Horizontal cards are rows of the list layout, vertical ones tiles of the mosaic. */
export const ListViewTypes = {
  SMALL_HORIZONTAL_CARD_ITEM: 0,
  MEDIUM_HORIZONTAL_CARD_ITEM: 1,
  LARGE_HORIZONTAL_CARD_ITEM: 2,
  GIANT_HORIZONTAL_CARD_ITEM: 3,
  SMALL_VERTICAL_CARD_ITEM: 4,
  MEDIUM_VERTICAL_CARD_ITEM: 5,
  LARGE_VERTICAL_CARD_ITEM: 6,
  LIST_HEADER: 7,
  BANNER: 8,
  FALLBACK_SLOTS_SEPARATOR: 9,
  INTERSCROLLER: 10,
  NO_RESULTS: 11,
  EXPAND_YOUR_SEARCH: 12,
  NORMAL_ADS_SECTION_HEADER: 13,
  ELITE_ADS_SECTION_HEADER: 14,
  FEATURED_ADS_SECTION_HEADER: 15,
  SMALL_HORIZONTAL_PLACEHOLDER: 16,
  MEDIUM_HORIZONTAL_PLACEHOLDER: 17,
  SMALL_VERTICAL_PLACEHOLDER: 18,
  LARGE_VERTICAL_PLACEHOLDER: 19,
  LARGE_FULL_SCREEN_CARD: 20,
  LARGE_FULL_SCREEN_CARD_PLACEHOLDER: 21,
  GIANT_FULL_SCREEN_CARD: 22,
  GIANT_FULL_SCREEN_CARD_PLACEHOLDER: 23,
} as const;
export type ListViewTypes = (typeof ListViewTypes)[keyof typeof ListViewTypes];

/** Mosaic, list and full screen. */
export const ListLayoutType = {
  VERTICAL: 0,
  HORIZONTAL: 1,
  FULL_SCREEN: 2,
} as const;
export type ListLayoutType = (typeof ListLayoutType)[keyof typeof ListLayoutType];

export const MyAdsListViewType = {
  AD_CARD: 0,
  NO_RESULTS: 1,
  LOADING: 2,
  NO_INTERNET_CONNECTION: 3,
} as const;
export type MyAdsListViewType = (typeof MyAdsListViewType)[keyof typeof MyAdsListViewType];

/** Footer of a list that shows a resource. */
export const FooterType = {
  LOADING_FULL: 0,
  LOADING_SPINNER: 1,
  NO_RESULTS: 2,
} as const;
export type FooterType = (typeof FooterType)[keyof typeof FooterType];
