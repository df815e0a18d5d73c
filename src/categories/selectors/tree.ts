import { createSelector } from "reselect";
import {
  createResourceSelector,
  selectEnableBTTForFeaturedAds,
  selectExcludedCategoriesSlugs,
  selectPopularCategoriesExternalIDs,
} from "src/api";
import { displayPriorityComparator, EMPTY_ARRAY, Resource } from "src/core";
import {
  type Category,
  CategoryRole,
  CategorySlug,
  CategoryUtils,
  categorySlugsForMakeModel,
  hasRole,
} from "src/domain";
import { POPULAR_CATEGORIES_COUNT } from "../constants";
import { createKeyedSelectors } from "./keyed";

type ID = number | null | undefined;
type Text = string | null | undefined;

const REMEMBERED_HIERARCHIES = 50;

/** A copy of the list without the excluded categories and all that lies below them. */
export const filterExcludedCategories = (
  excludedSlugs: readonly string[],
  categories: readonly Category[],
): Category[] =>
  categories
    .filter(({ slug }) => !excludedSlugs.includes(slug))
    .map((category) => ({
      ...category,
      children: filterExcludedCategories(excludedSlugs, category.children),
    }));

const selectVisibleCategories = createSelector(
  [createResourceSelector(Resource.CATEGORIES, EMPTY_ARRAY), selectExcludedCategoriesSlugs],
  (categories, excludedSlugs) => {
    if (categories.length === 0) {
      return EMPTY_ARRAY;
    }
    return excludedSlugs.length === 0 ? categories : filterExcludedCategories(excludedSlugs, categories);
  },
);

const flatten = (categories: readonly Category[]): Category[] =>
  categories.flatMap((category) => [category, ...flatten(category.children)]);

const selectAllCategories = createSelector([selectVisibleCategories], flatten);

type Dictionary<Key extends string | number> = Readonly<Partial<Record<Key, Category>>>;

const createDictionarySelector = <Key extends "id" | "slug" | "externalID">(key: Key) =>
  createSelector(
    [selectAllCategories],
    (categories): Dictionary<Category[Key]> =>
      // Without a prototype, so that a key such as "constructor" finds nothing.
      Object.setPrototypeOf(
        Object.fromEntries(categories.map((category) => [category[key], category])),
        null,
      ),
  );

export const selectCategoriesAsDict = createDictionarySelector("id");
export const selectCategoriesAsDictBySlug = createDictionarySelector("slug");
export const selectCategoriesAsDictByExternalID = createDictionarySelector("externalID");

export const selectSortedCategories = createSelector(
  [selectVisibleCategories],
  (categories): readonly Category[] =>
    categories.length > 0 ? [...categories].sort(displayPriorityComparator) : EMPTY_ARRAY,
);

export const selectPopularCategories = createSelector(
  [selectSortedCategories, selectPopularCategoriesExternalIDs, selectCategoriesAsDictByExternalID],
  (sorted, popularIDs, dictionary): readonly Category[] =>
    popularIDs.length > 0
      ? popularIDs.flatMap((externalID) => dictionary[externalID] ?? [])
      : sorted.slice(0, POPULAR_CATEGORIES_COUNT),
);

export const selectCategory = (state: object, id: ID): Category | null =>
  id === null || id === undefined ? null : (selectCategoriesAsDict(state)[id] ?? null);

export const selectCategoryBySlug = (state: object, slug: Text): Category | null | undefined =>
  slug ? selectCategoriesAsDictBySlug(state)[slug] : null;

export const selectCategoryByExternalID = (state: object, externalID: Text): Category | null =>
  externalID ? (selectCategoriesAsDictByExternalID(state)[externalID] ?? null) : null;

/** From the top level down; none of it for an id outside the tree. */
function computeCategoryHierarchy(dictionary: Dictionary<number>, id: number): readonly Category[] {
  const hierarchy: Category[] = [];
  let category = dictionary[id];
  while (category && !hierarchy.includes(category)) {
    hierarchy.unshift(category);
    category = category.parentID === null ? undefined : dictionary[category.parentID];
  }
  return hierarchy;
}

/**
 * By id, what a category is called where its place in the tree doesn't show: its short name, or as much more as tells it
 * from others, such as apartments for sale from those for rent.
 */
export const selectDistinctCategoryNames = createSelector(
  [selectAllCategories, selectCategoriesAsDict],
  (categories, dictionary): Readonly<Record<number, string | undefined>> => {
    const namesOf = ({ id, displayName, name }: Category) => [
      displayName,
      name,
      computeCategoryHierarchy(dictionary, id)
        .slice(-2)
        .map((category) => category.name)
        .join(" - "),
    ];
    const all = categories.map(namesOf);
    const isShared = (name: string, length: number) =>
      all.filter((names) => names[length] === name).length > 1;
    return Object.fromEntries(
      all.map((names, position) => [
        categories[position]?.id,
        names.find((name, length) => !isShared(name, length)) ?? names.at(-1),
      ]),
    );
  },
);

const selectHierarchyOf = createKeyedSelectors(
  (id: number) =>
    createSelector([selectCategoriesAsDict], (dictionary) => computeCategoryHierarchy(dictionary, id)),
  REMEMBERED_HIERARCHIES,
);

export const selectCategoryHierarchy = (state: object, id: ID): readonly Category[] | null =>
  id === null || id === undefined ? null : selectHierarchyOf(id)(state);

const selectHierarchyIDsOf = createKeyedSelectors(
  (id: number) =>
    createSelector([selectHierarchyOf(id)], (hierarchy) => hierarchy.map((category) => category.id)),
  REMEMBERED_HIERARCHIES,
);

export const selectCategoryHierarchyIDs = (state: object, id: ID): readonly number[] =>
  id === null || id === undefined ? EMPTY_ARRAY : selectHierarchyIDsOf(id)(state);

export const selectCategoryHierarchyBySlug = (state: object, slug: Text): readonly Category[] | null =>
  selectCategoryHierarchy(state, selectCategoryBySlug(state, slug)?.id);

export function selectTopLevelCategory(state: object, id: ID): Category | null | undefined {
  if (!id) {
    return null;
  }
  const top = selectCategoryHierarchy(state, id)?.[0];
  return top?.parentID === null || top?.parentID === undefined ? top : undefined;
}

const isFacetedFlowAvailable = (hierarchy: readonly Category[] | null): boolean =>
  hierarchy?.some(({ slug }) => categorySlugsForMakeModel.some((withMakes) => withMakes === slug)) ?? false;

/** Whether ads of the category are found by make and model. */
export const selectIsFacetedFlowAvailableForCategory = (
  state: object,
  { categoryID }: { categoryID?: number | null },
): boolean => isFacetedFlowAvailable(selectCategoryHierarchy(state, categoryID));

export const selectIsFacetedFlowAvailableByCategorySlug = (state: object, slug: Text): boolean =>
  isFacetedFlowAvailable(selectCategoryHierarchyBySlug(state, slug));

export interface CategoryReference {
  categoryID?: number | null;
  categoryExternalID?: string | null;
}

/** Whether featured ads of the category may be boosted to the top. */
export function selectIsBTTFeaturedEnabledForCategory(
  state: object,
  { categoryID, categoryExternalID }: CategoryReference,
): boolean {
  const id = categoryExternalID ? selectCategoryByExternalID(state, categoryExternalID)?.id : categoryID;
  const hierarchy = selectCategoryHierarchy(state, id) ?? EMPTY_ARRAY;
  return (
    selectEnableBTTForFeaturedAds(state) &&
    hierarchy.some((category) => hasRole(category, CategoryRole.ALLOW_BTT))
  );
}

type PropertyPurposes = Record<
  typeof CategorySlug.PROPERTY_FOR_RENT | typeof CategorySlug.PROPERTY_FOR_SALE,
  readonly Category[]
>;

/** Kinds of property to rent and to buy, whether the tree parts them at the top or further down. */
export const selectPropertyGrouppedSubCategories = createSelector(
  [selectCategoriesAsDictBySlug],
  (dictionary): PropertyPurposes => {
    const { PROPERTY_FOR_RENT, PROPERTY_FOR_SALE, PROPERTIES } = CategorySlug;
    const [forRent, forSale] = [dictionary[PROPERTY_FOR_RENT], dictionary[PROPERTY_FOR_SALE]];
    if (forRent && forSale) {
      return { [PROPERTY_FOR_RENT]: forRent.children, [PROPERTY_FOR_SALE]: forSale.children };
    }
    const kinds = dictionary[PROPERTIES]?.children ?? [];
    return {
      [PROPERTY_FOR_RENT]: kinds.filter(CategoryUtils.isOfPropertyForRentSubtype),
      [PROPERTY_FOR_SALE]: kinds.filter(CategoryUtils.isOfPropertyForSaleSubtype),
    };
  },
);
