import { useCallback, useMemo } from "react";
import { useEnableSearchAdsCount } from "src/api";
import { CategoryRefineAction, useSelector } from "src/core";
import { BackHeader, Screen } from "src/generic";
import { MainRoutes, useNavigation, useRouteParams } from "src/navigation";
import { CategoriesList } from "../refine/components/CategoriesList";
import { CategoryInfoMessage } from "../refine/components/CategoryInfoMessage";
import { useCategoryMessageConfig, useRefineCategory } from "../refine/hooks";
import type { CategoriesParams, CategoryRow } from "../refine/types";
import { selectCategoryFacetsGroupedByCategory } from "../selectors";

/** Below the top level the parent comes first, to be picked as a whole. */
function useRows({ categories, parentCategory, hideTopLevel, refineAction }: CategoriesParams) {
  const counts = useSelector(selectCategoryFacetsGroupedByCategory);
  const isCounted =
    useEnableSearchAdsCount() && refineAction === CategoryRefineAction.REFINE_CATEGORY_FACETS_AND_GO_BACK;
  return useMemo((): readonly CategoryRow[] => {
    if (hideTopLevel || !parentCategory) {
      return categories;
    }
    const children = isCounted
      ? categories.map((category) => ({ ...category, count: counts[category.externalID] }))
      : categories;
    return [{ ...parentCategory, isSeeAllOption: true }, ...children];
  }, [categories, parentCategory, hideTopLevel, isCounted, counts]);
}

/** One level of the category tree. */
export default function CategoriesScreen() {
  const params = useRouteParams(MainRoutes.CATEGORIES);
  const { title, parentCategory, refineAction, hideTopLevel, trackingParameters } = params;
  const navigation = useNavigation();
  const refineCategory = useRefineCategory();
  const message = useCategoryMessageConfig(parentCategory?.slug, refineAction);
  const pick = useCallback(
    (category: CategoryRow) => {
      // After the first of two quick presses another screen is on top.
      if (navigation.isFocused()) {
        refineCategory({ type: refineAction, category, hideTopLevel, trackingParameters });
      }
    },
    [navigation, refineCategory, refineAction, hideTopLevel, trackingParameters],
  );
  return (
    <Screen header={<BackHeader title={title} />}>
      <CategoriesList categories={useRows(params)} onPress={pick} />
      {message && <CategoryInfoMessage categoryConfig={message} />}
    </Screen>
  );
}
