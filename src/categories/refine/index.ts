export { CategoriesList, CategoryListItem } from "./components/CategoriesList";
export { CategoryHorizontalSection, CategorySectionEntry } from "./components/CategoryHorizontalSection";
export { CategoryImage } from "./components/CategoryImage";
export { CategoryInfoMessage } from "./components/CategoryInfoMessage";
export { PopularCategories } from "./components/PopularCategories";
export * from "./hooks";
export { refineCategoryForPackages, refineCategorySagas } from "./sagas";
export type * from "./types";
