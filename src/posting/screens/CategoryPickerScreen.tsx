import { useEffect } from "react";
import { useSortedCategories } from "src/categories";
import { CategoriesList, useRefineCategory } from "src/categories/refine";
import { CategoryRefineAction } from "src/core";
import { Screen } from "src/generic";
import { useUserExternalID } from "src/session";
import { SellHeader } from "../components/titledHeaders";
import { IN_FORM_BODY } from "../constants";
import { useClearDraftAd, useUpdateDraftAdKey } from "../hooks";

function useStartEmptyDraft(): void {
  const userExternalID = useUserExternalID();
  const clearDraft = useClearDraftAd();
  const update = useUpdateDraftAdKey();
  useEffect(() => {
    if (userExternalID) {
      clearDraft();
      update("userExternalID", userExternalID);
    }
  }, [userExternalID, clearDraft, update]);
}

export default function CategoryPickerScreen() {
  useStartEmptyDraft();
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
