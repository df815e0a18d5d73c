import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const categoriesReducer = createResourceReducer(Resource.CATEGORIES).reducer;
export const categoryFieldsReducer = createResourceReducer(Resource.CATEGORY_FIELDS).reducer;
export const categoryFacetsReducer = createResourceReducer(Resource.CATEGORY_FACETS).reducer;
