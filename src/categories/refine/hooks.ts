import { useCallback, useMemo } from "react";
import { useDispatch } from "react-redux";
import { useCreateCategoryMessages, usePopularCategoriesHighlightCount } from "src/api/settings";
import { type CategoryRefineAction, useI18n } from "src/core";
import { CategoryUtils } from "src/domain";
import type { CategoryRow, RefineCategoryAction } from "./types";

export function useRefineCategory(): (action: RefineCategoryAction) => void {
  const dispatch = useDispatch();
  return useCallback((action) => void dispatch(action), [dispatch]);
}

/** One section without a title, unless the edition highlights its first top-level categories. */
export function useCategoriesListSections(categories: readonly CategoryRow[]) {
  const i18n = useI18n();
  const highlighted = usePopularCategoriesHighlightCount();
  return useMemo(() => {
    const last = categories.at(-1);
    return highlighted && last && CategoryUtils.isTopLevel(last)
      ? [
          { title: i18n._("Popular"), data: categories.slice(0, highlighted) },
          { title: i18n._("Others"), data: categories.slice(highlighted) },
        ]
      : [{ title: "", data: categories }];
  }, [categories, highlighted, i18n]);
}

/** The edition's message for a category, in the one flow that it was written for. */
export function useCategoryMessageConfig(slug: string | undefined, refineAction: CategoryRefineAction) {
  const i18n = useI18n();
  const messages = useCreateCategoryMessages()?.(i18n);
  const config = slug ? messages?.[slug] : undefined;
  return config?.refineAction === refineAction ? config : null;
}
