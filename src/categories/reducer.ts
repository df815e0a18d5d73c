import { createResourceReducer } from "src/api";
import { Resource } from "src/core";
import type { Category, CategoryFieldDocument } from "src/domain";
import type { CategoryFacet } from "./types";

export const categoriesReducer = createResourceReducer<readonly Category[]>(Resource.CATEGORIES).reducer;
export const categoryFieldsReducer = createResourceReducer<readonly CategoryFieldDocument[]>(
  Resource.CATEGORY_FIELDS,
).reducer;
export const categoryFacetsReducer = createResourceReducer<readonly CategoryFacet[]>(
  Resource.CATEGORY_FACETS,
).reducer;
