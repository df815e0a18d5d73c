import { useSortedCategories } from "src/categories";
import { CategoriesList, useRefineCategory } from "src/categories/refine";
import { CategoryRefineAction } from "src/core";
import { Screen } from "src/generic";
import { SellHeader } from "../components/titledHeaders";
import { IN_FORM_BODY } from "../constants";

export default function CategoryPickerScreen() {
  const refineCategory = useRefineCategory();
  return (
    <Screen header={<SellHeader />}>
      <CategoriesList
        categories={useSortedCategories()}
        onPress={(category) =>
          refineCategory({
            type: CategoryRefineAction.REFINE_AND_GO_TO_SELL,
            category,
            hideTopLevel: true,
            trackingParameters: IN_FORM_BODY,
          })
        }
      />
    </Screen>
  );
}
