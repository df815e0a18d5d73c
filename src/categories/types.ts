import type { Resource } from "src/core";
import type {
  Category,
  CategoryField,
  CategoryFieldChoice,
  CategoryFieldDocument,
  CategoryFieldFilterType,
  SearchFieldValue,
} from "src/domain";
import type { SerializedFilterCollection } from "src/search/engine";

/** A field as the store keeps it, with the choices for every parent choice, or one whose choices are settled. */
export type ServedCategoryField = CategoryFieldDocument | CategoryField;

export type ServedChoices = ServedCategoryField["choices"] | readonly CategoryFieldChoice[];

/** By category id; fields of all categories stand under -1. */
export type CategoryFieldsByCategory = Readonly<Record<number, readonly ServedCategoryField[]>>;

export type ExtraFieldValues = Readonly<Record<string, SearchFieldValue | undefined>>;

export interface FieldFilterType {
  filterType: CategoryFieldFilterType;
  attribute: string;
}

/** How many ads of a search a category has. */
export interface CategoryFacet {
  category: Category;
  count: number;
}

export interface CategoryFacetsParams {
  filters: SerializedFilterCollection;
}

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.CATEGORIES]: { data: readonly Category[] };
    [Resource.CATEGORY_FIELDS]: { data: readonly CategoryFieldDocument[] };
    [Resource.CATEGORY_FACETS]: {
      data: readonly CategoryFacet[];
      params: CategoryFacetsParams;
    };
  }
}
