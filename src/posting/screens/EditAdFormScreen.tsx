import { useCategoryFieldForAttribute } from "src/categories";
import { AdExtraFieldsKeys, CategoryFieldUtils } from "src/domain";
import { AdFormScreen } from "../form/AdFormScreen";
import { useDraftAdValue } from "../hooks";
import { useConditionalPromptClearDraftBeforeLeave } from "../leaveGuards";

export default function EditAdFormScreen() {
  const categoryID = useDraftAdValue("category")?.id ?? null;
  const makeField = useCategoryFieldForAttribute(categoryID, AdExtraFieldsKeys.MAKE);
  useConditionalPromptClearDraftBeforeLeave(
    makeField !== undefined && !CategoryFieldUtils.isFieldDisabledForEdit(makeField),
  );
  return <AdFormScreen categoryID={categoryID} isEditForm />;
}
