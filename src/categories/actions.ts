import { actionsOfResource } from "src/api";
import { Resource } from "src/core";

export const CategoriesActions = actionsOfResource(Resource.CATEGORIES);
export const CategoryFieldsActions = actionsOfResource(Resource.CATEGORY_FIELDS);
export const CategoryFacetsActions = actionsOfResource(Resource.CATEGORY_FACETS);
