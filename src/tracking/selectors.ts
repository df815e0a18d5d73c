/*
 * Derives tracking values from the store: the place and filters of the search, the popular
 * categories, the type of the profile page and the recorded events. The reselect selectors compute
 * again only when an input selector returns a different value, so state changed in place would
 * leave them with an old result. Lists are sent as one text.
 */
import { createSelector } from "reselect";
import { POPULAR_CATEGORIES_COUNT } from "src/categories/constants";
import {
  selectSortedCategories,
  selectSortedCategoriesFieldsGroupedByCategory,
} from "src/categories/selectors";
import type { RootState } from "src/core";
import { EMPTY_ARRAY, FilterValues } from "src/core";
import { type Category, CategoryFieldRole, hasRole, type Location } from "src/domain";
import { selectDefaultLocation } from "src/locations/selectors";
import { getFilterCollection } from "src/search/engine";
import type { StateWithSession } from "src/session/types";
import { selectUserExternalID } from "src/session/user/selectors";
import { PageType } from "./constants";
import { getLocationVariables } from "./records/hierarchies";

const SEPARATOR = ";";

/** The place that the person searches in, else the default one. */
export const selectLocationData = createSelector(
  [getFilterCollection, selectDefaultLocation],
  (filters, defaultLocation) =>
    getLocationVariables(
      (filters.getFilterValue<Location | null>(FilterValues.location) ?? defaultLocation)?.hierarchy,
    ),
);

/** What the searched category can be filtered by. */
export const selectAvailableFilters = createSelector(
  [getFilterCollection, selectSortedCategoriesFieldsGroupedByCategory],
  (filters, fields): string => {
    const category = filters.getFilterValue<Category | null>(FilterValues.category);
    // No chosen category and a category without fields both end in an empty text. Two filterable
    // fields, make and model, would give "make;model".
    return ((category && fields[category.id]) ?? EMPTY_ARRAY)
      .filter((field) => hasRole(field, CategoryFieldRole.FILTERABLE))
      .map(({ attribute }) => attribute)
      .join(SEPARATOR);
  },
);

/**
 * Popular means first in the sorted order. The text holds names, and with fewer categories than
 * the limit it simply holds them all.
 */
export const selectPopularCategoriesIds = createSelector([selectSortedCategories], (categories) =>
  categories
    .slice(0, POPULAR_CATEGORIES_COUNT)
    .map(({ name }) => name)
    .join(SEPARATOR),
);

/**
 * The external ID alone decides: a profile without one counts as logged out.
 */
export const selectProfilePageType = (state: StateWithSession): PageType =>
  selectUserExternalID(state) ? PageType.MY_PROFILE : PageType.LOGGED_OUT_PROFILE;

export const selectEvents = ({ analyticsDebug }: RootState) => analyticsDebug.events;
