/*
 * Decides what kind a category is and what its roles permit, and builds the two top-level
 * categories that belong to the app. Kinds are told by slug alone: isOneOf makes a predicate from
 * a list of slugs, and broader predicates are put together from narrower ones. Neither the parent
 * nor the children are looked at, so a slug absent from the lists is not recognised by its place
 * in the tree.
 */
import type { Translator } from "src/core";
import { CategoryConstants, CategoryRole, CategorySlug } from "../constants";
import { hasRole } from "../roles";
import type { Category } from "../types";

/** A category, or an entry of an ad's category path. */
type Slugged = { slug: string } | null | undefined;
/**
 * The role checks need nothing but the roles, so a partial category will do.
 */
type WithRoles = Pick<Category, "roles">;

/**
 * Makes a predicate that is true when the category's slug equals one of the given slugs exactly,
 * case included. A null or undefined category has no slug to match and gives false.
 */
const isOneOf =
  (...slugs: CategorySlug[]) =>
  (category: Slugged): boolean =>
    slugs.some((slug) => slug === category?.slug);

/**
 * These slugs do not say whether they are for sale or for rent, so they are in both lists below. A
 * category such as "houses" therefore passes the sale check and the rent check alike; the two do
 * not exclude each other.
 */
const SALE_AND_RENT_SUBTYPES = [
  CategorySlug.LANDS_AND_PLOTS,
  CategorySlug.HOUSES,
  CategorySlug.APARTMENT_FLATS,
  CategorySlug.SHOP_OFFICES_COMMERCIAL,
  CategorySlug.PORTIONS_AND_FLOORS,
  CategorySlug.BUILDINGS_LANDS,
  CategorySlug.BUILDINGS_AND_MULTIPLE_UNITS,
];

/**
 * Takes any string, for slugs that are not among the constants.
 */
const isOfType = (category: Slugged, slug: string): boolean => category?.slug === slug;

/**
 * The upper property categories only. "land-plots" gives false here and is found by
 * isSubtypeOfProperty.
 */
const isOfPropertiesType = isOneOf(
  CategorySlug.PROPERTIES,
  CategorySlug.PROPERTY_FOR_SALE,
  CategorySlug.PROPERTY_FOR_RENT,
);

/**
 * The shared slugs plus those that exist for sale only; "property-for-sale" itself is not one of
 * them.
 */
const isOfPropertyForSaleSubtype = isOneOf(
  ...SALE_AND_RENT_SUBTYPES,
  CategorySlug.APARTMENTS_DUPLEX_FOR_SALE,
  CategorySlug.VILLAS_FOR_SALE,
  CategorySlug.VACATION_HOMES_FOR_SALE,
  CategorySlug.COMMERCIAL_FOR_SALE,
  CategorySlug.APARTMENTS_VILLAS_FOR_SALE,
  CategorySlug.LANDS_FOR_SALE,
  CategorySlug.CHALETS_AND_CABINS_FOR_SALE,
);

/**
 * The counterpart for rent, which also holds rooms, shared housing and holiday rentals.
 */
const isOfPropertyForRentSubtype = isOneOf(
  ...SALE_AND_RENT_SUBTYPES,
  CategorySlug.ROOMMATES_PAYING_GUESTS,
  CategorySlug.ROOMS,
  CategorySlug.VACATION_RENTALS,
  CategorySlug.APARTMENTS_DUPLEX_FOR_RENT,
  CategorySlug.VILLAS_FOR_RENT,
  CategorySlug.VACATION_HOMES_FOR_RENT,
  CategorySlug.COMMERCIAL_FOR_RENT,
  CategorySlug.APARTMENTS_VILLAS_FOR_RENT,
  CategorySlug.LANDS_FOR_RENT,
  CategorySlug.CHALETS_AND_CABINS_FOR_RENT,
  CategorySlug.ROOMS_FOR_RENT,
);

/**
 * Upper categories such as "properties" give false, as they are in neither list.
 */
const isSubtypeOfProperty = (category: Slugged): boolean =>
  isOfPropertyForSaleSubtype(category) || isOfPropertyForRentSubtype(category);

/**
 * Levels count from 0 at the root, so this goes by the level and not by a missing parentID.
 */
const isTopLevel = (category: Pick<Category, "level">): boolean => category.level === 0;

/** A category of the app's own, which the backend never sends. */
const createVertical = (id: number, name: string, slug: CategorySlug): Category => ({
  id,
  level: 0,
  name,
  displayName: name,
  externalID: String(id),
  slug,
  parentID: null,
  displayPriority: 0,
  children: [],
  roles: [],
  locationDepthLimits: null,
  configurations: {},
});

/**
 * Some entries share one function under two names, such as isOfPropertyType and
 * isOfPropertiesType, so a change to that function reaches both.
 */
export const CategoryUtils = {
  isOfType,
  isOfPropertyForSaleType: isOneOf(CategorySlug.PROPERTY_FOR_SALE),
  isOfPropertyForRentType: isOneOf(CategorySlug.PROPERTY_FOR_RENT),
  isOfPropertyType: isOfPropertiesType,
  isOfPropertiesType,
  isOfPropertyForSaleSubtype,
  isOfPropertyForRentSubtype,
  isSubtypeOfProperty,
  // The widest property check: an upper category or one below it. The house and apartment checks
  // that follow use slugs of their own, such as "houses-sale", which this one does not cover.
  isOfPropertySubtype: (category: Slugged): boolean =>
    isOfPropertiesType(category) || isSubtypeOfProperty(category),
  isOfHouseForSaleType: isOneOf(CategorySlug.HOUSE_FOR_SALE),
  isOfHouseForRentType: isOneOf(CategorySlug.HOUSE_FOR_RENT),
  isOfHouseType: isOneOf(CategorySlug.HOUSE_FOR_SALE, CategorySlug.HOUSE_FOR_RENT),
  isOfApartmentForSaleType: isOneOf(CategorySlug.APARTMENT_FOR_SALE),
  isOfApartmentForRentType: isOneOf(CategorySlug.APARTMENT_FOR_RENT),
  isOfApartmentType: isOneOf(CategorySlug.APARTMENT_FOR_SALE, CategorySlug.APARTMENT_FOR_RENT),
  isOfCarsType: isOneOf(CategorySlug.CARS, CategorySlug.CARS_FOR_SALE, CategorySlug.CARS_ON_INSTALLMENTS),
  isOfVehiclesType: isOneOf(CategorySlug.VEHICLES),
  isOfCarsOnInstallmentsType: isOneOf(CategorySlug.CARS_ON_INSTALLMENTS),
  isOfJobsType: isOneOf(CategorySlug.JOBS, CategorySlug.JOBS_GCC),
  isOfServicesType: isOneOf(CategorySlug.SERVICES),

  // Missing children make the comparison undefined > 0, which is false.
  hasChildren: (category: Pick<Category, "children">): boolean => category.children?.length > 0,
  isTopLevel,
  shouldShowMainIcon: isTopLevel,
  // Photos are the rule and the role is the exception, hence the negation.
  shouldRequirePhotos: (category: WithRoles | null | undefined): boolean =>
    !hasRole(category, CategoryRole.ALLOW_AD_WITHOUT_PHOTO),
  isEligibleForDelivery: (category: WithRoles | null | undefined): boolean =>
    hasRole(category, CategoryRole.ALLOW_DELIVERY),
  isEligibleForFreeAdUndertaking: (category: WithRoles | null | undefined): boolean =>
    hasRole(category, CategoryRole.ALLOWS_FREE_AD_COMMISSION_FEE),

  // The id is negative, -2, to stay apart from the served ones, and externalID becomes "-2". The
  // slug "properties-verticals" is in none of the property lists, so the property predicates give
  // false for this category.
  createCategoryForPropertyVertical: (i18n: Translator): Category =>
    createVertical(
      CategoryConstants.PROPERTY_VERTICAL,
      i18n._("Property"),
      CategorySlug.PROPERTIES_VERTICALS,
    ),
  // Built the same way with id -3; being at level 0, it counts as top level although it has no
  // children.
  createCategoryForVehiclesVertical: (i18n: Translator): Category =>
    createVertical(CategoryConstants.VEHICLES_VERTICAL, i18n._("Motors"), CategorySlug.MOTORS_VERTICAL),
};
