/*
 * Fixed strings and numbers that describe categories, their fields and the choices of a field.
 * Roles and slugs are compared with what categories carry, filter types decide how a field is
 * filtered and labelled, and the negative ids mark categories made by the app. As a rule an object
 * has a type of the same name made from its values, so adding an entry widens the type as well.
 */
import type { ValueOf } from "./valueOf";

/**
 * Roles switch on behaviour for a category, and CategoryUtils reads some of them through hasRole.
 * Key and value are not always alike: ALLOW_DELIVERY is "allows_delivery", and
 * SEARCH_TYPE_FEATURED_GROUPED is "search_type_featured_regular_grouped". Use the constant and
 * never build the string from the key.
 */
export const CategoryRole = {
  ALLOW_AD_WITHOUT_PHOTO: "allow_ad_without_photo",
  SHOW_PHONE_NUMBER: "show_phone_number",
  ALLOW_DELIVERY: "allows_delivery",
  ALLOW_BTT: "allows_btt",
  SEARCH_TYPE_PAID_FIRST: "search_type_paid_first",
  SEARCH_TYPE_PAID_FIRST_SLOTTED: "search_type_paid_first_slotted",
  NON_EDITABLE_LOCATION: "non_editable_location",
  SEARCH_TYPE_CIRCLE_BASED_SLOTTING: "search_type_circle_based_slotting",
  SEARCH_TYPE_FEATURED_GROUPED: "search_type_featured_regular_grouped",
  SEARCH_TYPE_FEATURED_EACH_PAGE: "search_type_featured_regular_each_page",
  ALLOWS_FREE_AD_COMMISSION_FEE: "allows_free_ad_commission_fee",
} as const;
export type CategoryRole = ValueOf<typeof CategoryRole>;

/** Slugs that the app tests or builds; the served tree need not hold them all. */
export const CategorySlug = {
  PROPERTY_FOR_SALE: "property-for-sale",
  PROPERTY_FOR_RENT: "property-for-rent",
  PROPERTIES: "properties",
  HOUSE_FOR_SALE: "houses-sale",
  HOUSE_FOR_RENT: "houses-rent",
  APARTMENT_FOR_SALE: "apartments-flats-sale",
  APARTMENT_FOR_RENT: "apartments-flats-rent",
  VEHICLES: "vehicles",
  CARS: "cars",
  CARS_FOR_SALE: "cars-for-sale",
  CARS_FOR_RENT: "cars-for-rent",
  CARS_ON_INSTALLMENTS: "cars-on-installments",
  MOTORCYCLES: "motorcycles",
  MOTORCYCLES_ACCESSORIES: "motorcycles-accessories",
  JOBS: "jobs",
  JOBS_GCC: "jobs-services",
  SERVICES: "services",
  MOBILE_PHONES: "mobile-phones",
  VILLAS_FOR_SALE: "villas-for-sale",
  VILLAS_FOR_RENT: "villas-for-rent",
  APARTMENTS_DUPLEX_FOR_SALE: "apartments-duplex-for-sale",
  APARTMENTS_DUPLEX_FOR_RENT: "apartments-duplex-for-rent",
  VACATION_HOMES_FOR_SALE: "vacation-homes-for-sale",
  VACATION_HOMES_FOR_RENT: "vacation-homes-for-rent",
  COMMERCIAL_FOR_SALE: "commercial-for-sale",
  COMMERCIAL_FOR_RENT: "commercial-for-rent",
  BUILDINGS_LANDS: "buildings-lands-other",
  HOUSES: "houses",
  APARTMENT_FLATS: "apartments-flats",
  LANDS_AND_PLOTS: "land-plots",
  SHOP_OFFICES_COMMERCIAL: "shops-offices-commercial-space",
  PORTIONS_AND_FLOORS: "portions-floors",
  ROOMMATES_PAYING_GUESTS: "roommates-paying-guests",
  ROOMS: "rooms",
  VACATION_RENTALS: "vacation-rentals-guest-houses",
  OTHERS: "others",
  PROPERTIES_VERTICALS: "properties-verticals",
  MOTORS_VERTICAL: "motors-verticals",
  APARTMENTS_VILLAS_FOR_SALE: "apartments-villas-for-sale",
  APARTMENTS_VILLAS_FOR_RENT: "apartments-villas-for-rent",
  LANDS_FOR_SALE: "land-for-sale",
  LANDS_FOR_RENT: "land-for-rent",
  CHALETS_AND_CABINS_FOR_SALE: "chalet-for-sale",
  CHALETS_AND_CABINS_FOR_RENT: "chalet-for-rent",
  BUILDINGS_AND_MULTIPLE_UNITS: "buildings-multiple-units-for-sale-rent",
  ROOMS_FOR_RENT: "rooms-for-rent",
} as const;
/**
 * Functions that take this type accept only the slugs listed above, so a misspelt one fails to
 * compile. Categories themselves may carry other slugs, which is why the predicates in
 * CategoryUtils compare against plain strings.
 */
export type CategorySlug = ValueOf<typeof CategorySlug>;

/** A category below one of these offers the joint choice of make and model. */
export const categorySlugsForMakeModel: readonly CategorySlug[] = [CategorySlug.VEHICLES];

/**
 * Holds the same string as CategorySlug.PROPERTIES. The slug of the property vertical that the app
 * builds is a different one, "properties-verticals".
 */
export const VerticalCategorySlug = {
  PROPERTIES: "properties",
} as const;
export type VerticalCategorySlug = ValueOf<typeof VerticalCategorySlug>;

/** Identifiers of categories that only the app knows. */
export const CategoryConstants = Object.freeze({
  ALL_CATEGORIES_ID: -1,
  PROPERTY_VERTICAL: -2,
  VEHICLES_VERTICAL: -3,
});

/** The deepest location level of a category that sets no limit of its own. */
export const CATEGORY_LOCATION_MAX_DEPTH = 4;

/** The key of the choices that are offered whatever the parent field holds. */
export const CategoryFieldsConstants = Object.freeze({ ALL: "all" });

/**
 * Decides how a field's value is read. MULTIPLE_CHOICES has the singular string "multiple_choice".
 * A RANGE field with choices is filtered as if it were MULTIPLE_CHOICES, while
 * SINGLE_CHOICE_INLINE is not treated as SINGLE_CHOICE by the checks that compare with that
 * constant.
 */
export const CategoryFieldFilterType = {
  SINGLE_CHOICE: "single_choice",
  MULTIPLE_CHOICES: "multiple_choice",
  RANGE: "range",
  SINGLE_CHOICE_INLINE: "single_choice_inline",
} as const;
export type CategoryFieldFilterType = ValueOf<typeof CategoryFieldFilterType>;

/**
 * The declared type of a field's value, separate from how the field is filtered: the distance
 * field is a STRING here although its choices hold numbers.
 */
export const CategoryFieldValueType = {
  INTEGER: "integer",
  STRING: "string",
  FLOAT: "float",
  BOOLEAN: "boolean",
  ENUM_MULTIPLE: "enum_multiple",
  ENUM: "enum",
  DATETIME: "datetime",
  GEOGRAPHY: "geography",
} as const;
export type CategoryFieldValueType = ValueOf<typeof CategoryFieldValueType>;

/**
 * Roles of a single field, not of its category. CategoryFieldUtils uses NON_EDITABLE to lock a
 * field when an ad is edited and FORMATTABLE to tell whether its value may be formatted.
 */
export const CategoryFieldRole = {
  FILTERABLE: "filterable",
  FORMATTABLE: "formattable",
  INCLUDED_IN_PATHNAME: "included_in_pathname",
  INCLUDED_IN_TITLE: "included_in_title",
  EXCLUDE_FROM_POST_AN_AD: "exclude_from_post_an_ad",
  NON_EDITABLE: "non_editable",
  HIDE_IF_NO_RESULTS: "hide_if_no_results",
} as const;
export type CategoryFieldRole = ValueOf<typeof CategoryFieldRole>;

/** Rows of a picker list: headings and choices. */
export enum ChoiceType {
  /**
   * This is 0 and therefore falsy: compare with the constant, since a truthiness test would
   * confuse a heading with a row that has no choiceType.
   */
  CHOICE_HEADER = 0,
  /**
   * Set on each real choice when groups are flattened into rows, so that it can be told from the
   * heading above it.
   */
  CHOICE = 1,
}

/**
 * Tells a range with one bound from a range with both, so a lone minimum or maximum needs no
 * made-up value for the other end.
 */
export const RangeOperator = {
  MIN: "min",
  MAX: "max",
  BETWEEN: "between",
} as const;
export type RangeOperator = ValueOf<typeof RangeOperator>;
