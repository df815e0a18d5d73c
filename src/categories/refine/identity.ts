import type { CategoriesParams } from "./types";

/** Each level of the tree is a screen of its own. */
export const categoriesIdentity = ({
  params,
}: {
  params?: Pick<CategoriesParams, "parentCategory">;
}): string => params?.parentCategory?.slug ?? "seeAllCategories";
