/** Decides how a search arranges its results in slots. */
export const SearchPageSearchType = {
  CIRCLE_BASED_SLOTTING: "circleBasedSlotting",
  FEATURED_REGULAR_GROUPED: "featuredRegularGrouped",
  PAID_FIRST: "paidFirst",
  PAID_FIRST_SLOTTED: "paidFirstSlotted",
  EXPANDED_RADIUS: "expandedRadius",
  EXPANDED_RADIUS_PRODUCT_GROUPED: "expandedRadiusProductGrouped",
  VERIFIED_FIRST: "verifiedFirst",
  DEFAULT: "default",
} as const;
export type SearchPageSearchType = (typeof SearchPageSearchType)[keyof typeof SearchPageSearchType];

/** Attributes of the ads index that searches filter by, also keys of a filter collection. */
export const FilterValues = {
  location: "location.externalID",
  locationCoordinates: "geo_point",
  locationRadius: "location_radius",
  category: "category.externalID",
  categorySlug: "category.slug",
  product: "product",
  totalProductCount: "totalProductCount",
  user: "userExternalID",
  agency: "agency.externalID",
  remarketingAdExternalID: "remarketingAdExternalID",
  query: "query",
} as const;
export type FilterValues = (typeof FilterValues)[keyof typeof FilterValues];

export const AreaUnit = {
  KM: "km",
  METERS: "m",
} as const;
export type AreaUnit = (typeof AreaUnit)[keyof typeof AreaUnit];

/** State keys of the draft filters of profiles and of the property vertical. */
export const DraftSearchFiltersType = {
  USER_PROFILE: "userProfile",
  PROPERTY_VERTICAL: "propertyVerticalFilters",
} as const;
export type DraftSearchFiltersType = (typeof DraftSearchFiltersType)[keyof typeof DraftSearchFiltersType];

/** State keys of the draft filters of my ads and of the business tool. */
export const DraftFiltersType = {
  MY_ADS: "myAdsFilters",
  PRO_TOOL_ADS: "proToolAdsFilters",
  PRO_TOOL_AGENTS: "agentsFilters",
  PRO_TOOL_LEADS: "proToolLeadsFilters",
} as const;
export type DraftFiltersType = (typeof DraftFiltersType)[keyof typeof DraftFiltersType];

/** Status filter of my ads. */
export const MyAdsStatus = {
  VIEW_ALL: "all",
  ACTIVE_ADS: "active",
  INACTIVE_ADS: "inactive",
  PENDING_ADS: "pending",
  MODERATED_ADS: "moderated",
  LIMITED: "limited",
  FEATURED: "featured",
  ELITE: "elite",
} as const;
export type MyAdsStatus = (typeof MyAdsStatus)[keyof typeof MyAdsStatus];
