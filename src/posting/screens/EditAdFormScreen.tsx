import { useDispatch } from "react-redux";
import { useReturn } from "src/api/fresh";
import { useCategoryFieldForAttribute } from "src/categories";
import { AdExtraFieldsKeys, CategoryFieldUtils } from "src/domain";
import { catchUp } from "../actions";
import { AdFormScreen } from "../form/AdFormScreen";
import { useDraftAdValue } from "../hooks";
import { useConditionalPromptClearDraftBeforeLeave } from "../leaveGuards";

export default function EditAdFormScreen() {
  const categoryID = useDraftAdValue("category")?.id ?? null;
  const makeField = useCategoryFieldForAttribute(categoryID, AdExtraFieldsKeys.MAKE);
  useConditionalPromptClearDraftBeforeLeave(
    makeField !== undefined && !CategoryFieldUtils.isFieldDisabledForEdit(makeField),
  );
  const dispatch = useDispatch();
  useReturn(() => void dispatch(catchUp()));
  // The inputs start anew with what was taken over from elsewhere.
  const version = useDraftAdValue("original")?.loadedAt;
  return <AdFormScreen key={version} categoryID={categoryID} isEditForm />;
}
