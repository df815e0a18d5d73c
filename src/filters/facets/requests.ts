import { FilterValues } from "src/core";
import {
  AdExtraFieldsKeys,
  AdProduct,
  type Category,
  type CategoryField,
  CategoryFieldFilterType,
  CategoryFieldRole,
  hasRole,
  type LiteAgency,
  type Location,
} from "src/domain";
import {
  EXTRA_FIELDS_PREFIX,
  ExactFilter,
  type FacetRequest,
  FilterKeys,
  SearchRequestFacetType,
  type SerializedFilter,
} from "src/search/engine";

const { SIMPLE, COMPLEX } = SearchRequestFacetType;
const CHILD_COUNTRIES_SIZE = 20;
const CHILD_LOCATIONS_SIZE = 40;

const isExactly = (attribute: string, value: string): SerializedFilter =>
  new ExactFilter({ attribute, value }).serialize();

const isCounted = (field: CategoryField): boolean =>
  hasRole(field, CategoryFieldRole.FILTERABLE) &&
  (field.filterType === CategoryFieldFilterType.SINGLE_CHOICE ||
    field.filterType === CategoryFieldFilterType.MULTIPLE_CHOICES);

/** Choosing a make clears the model, so the model must not make all other makes count as empty. */
const clearedWith = (attribute: string): string[] =>
  attribute === AdExtraFieldsKeys.MAKE ? [attribute, AdExtraFieldsKeys.MODEL] : [attribute];

/** Numbers of ads for each choice, as if nothing were chosen in the choice's own field. */
export const createCategoryFieldsFacets = (fields: readonly CategoryField[]): FacetRequest[] =>
  fields.filter(isCounted).map((field) => {
    const attribute = EXTRA_FIELDS_PREFIX + field.attribute;
    return {
      type: SIMPLE,
      attribute,
      size: field.maxFieldFacetSize,
      excludedFilterAttributes: clearedWith(field.attribute).map((cleared) => ({
        attribute: EXTRA_FIELDS_PREFIX + cleared,
        exact: true,
      })),
    };
  });

export const createCategoryHierarchyFacets = (hierarchy: readonly Category[]): FacetRequest[] =>
  hierarchy.map(({ level }) => ({ type: SIMPLE, attribute: `category.lvl${level}.externalID` }));

const PROMOTION: readonly string[] = [FilterValues.product, FilterKeys.QUERY];

/** Featured ads among those of the given slot, and featured ads everywhere. */
export const createFeaturedFacetingConfig = (filters: readonly SerializedFilter[]): FacetRequest[] => [
  {
    type: COMPLEX,
    attribute: FilterValues.product,
    uniqueAttribute: FilterValues.product,
    filters: filters.filter(({ attribute }) => !PROMOTION.includes(attribute)),
  },
  {
    type: COMPLEX,
    attribute: FilterValues.totalProductCount,
    uniqueAttribute: FilterValues.product,
    filters: [isExactly(FilterValues.product, AdProduct.FEATURED)],
    excludedFilterAttributes: [{ attribute: FilterValues.location, exact: false }],
  },
];

export const createAgenciesFacets = (agencies: readonly Pick<LiteAgency, "externalID">[]): FacetRequest[] =>
  agencies.map(({ externalID }) => ({
    type: COMPLEX,
    attribute: FilterValues.agency,
    uniqueAttribute: FilterValues.agency,
    filters: [isExactly(FilterValues.agency, externalID)],
  }));

/** Numbers of ads in the places directly below the last one, wherever the search itself looks. */
export function createLocationHierarchyFacetingConfig(
  hierarchy?: readonly Pick<Location, "level" | "externalID">[] | null,
): FacetRequest[] {
  const parent = hierarchy?.at(-1);
  if (!parent) {
    return [];
  }
  const attribute = `location.lvl${parent.level + 1}`;
  return [
    {
      type: COMPLEX,
      attribute,
      uniqueAttribute: `${attribute}.externalID`,
      size: parent.level > 0 ? CHILD_LOCATIONS_SIZE : CHILD_COUNTRIES_SIZE,
      filters: [isExactly(`location.lvl${parent.level}.externalID`, parent.externalID)],
      excludedFilterAttributes: [{ attribute: "location", exact: false }],
    },
  ];
}
