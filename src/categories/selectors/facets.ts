import { createSelector } from "reselect";
import { createResourceSelector } from "src/api";
import { EMPTY_ARRAY, Resource, type RootState } from "src/core";
import { CategoryUtils } from "src/domain";

const selectCategoryFacets = createResourceSelector(Resource.CATEGORY_FACETS, EMPTY_ARRAY);

export const selectCategoriesWithFacets = createSelector([selectCategoryFacets], (facets) =>
  facets.map(({ category }) => category),
);

export const selectLeafCategoryFacets = createSelector([selectCategoryFacets], (facets) =>
  facets.filter(({ category }) => !CategoryUtils.hasChildren(category)),
);

/** Whether there is anything to choose between. */
export const selectHasCategoryFacets = (state: object): boolean => selectLeafCategoryFacets(state).length > 1;

const MOST_TABS = 5;

/** The categories that stand as tabs above the results of a text that is found in several. */
export const selectCategoryTabs = createSelector([selectLeafCategoryFacets], (facets) =>
  facets.length > 1 ? facets.slice(0, MOST_TABS) : EMPTY_ARRAY,
);

/** Numbers of ads by the external identifier of a category without children. */
export const selectCategoryFacetsGroupedByCategory = createSelector(
  [selectLeafCategoryFacets],
  (facets): Readonly<Record<string, number>> =>
    // The first entry of a category wins.
    Object.fromEntries(facets.map(({ category, count }) => [category.externalID, count] as const).reverse()),
);

/** What the counts were asked for, also when the answer is still missing. */
export const selectCategoryFacetsParams = (state: RootState) => state.categoryFacets.fetch.params;
