import type { CategoryRefineAction } from "src/core";
import type { Category } from "src/domain";
import type { MainRoutes } from "src/navigation/constants";
import type { EventParameters } from "src/tracking/types";

/** A category as a row of the picker. */
export interface CategoryRow extends Category {
  /** Stands for the category with all that lies below it. */
  isSeeAllOption?: boolean;
  /** Ads of the current search in it. */
  count?: number;
}

/** A pick in the category tree; its type says what a final pick leads to. */
export type RefineCategoryAction = {
  type: CategoryRefineAction;
  /** Null opens the top level. */
  category: CategoryRow | null;
  /** Only categories without children can be picked. */
  hideTopLevel?: boolean;
  trackingParameters?: EventParameters;
};

export interface CategoriesParams extends Pick<RefineCategoryAction, "hideTopLevel" | "trackingParameters"> {
  title: string;
  categories: readonly Category[];
  /** None on the top level. */
  parentCategory?: Category;
  refineAction: CategoryRefineAction;
}

declare module "src/navigation/types" {
  interface Routes {
    [MainRoutes.CATEGORIES]: CategoriesParams;
  }
}
