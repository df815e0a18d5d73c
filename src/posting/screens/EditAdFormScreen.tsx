import { useMemo } from "react";
import { useDispatch } from "react-redux";
import { useReturn } from "src/api/fresh";
import { useCategoryFieldForAttribute } from "src/categories";
import { AdExtraFieldsKeys, CategoryFieldUtils, DraftAdUtils } from "src/domain";
import { LoadingWithText } from "src/generic";
import { catchUp } from "../actions";
import { AdFormScreen } from "../form/AdFormScreen";
import { useDraftAdValue } from "../hooks";
import { useConditionalPromptClearDraftBeforeLeave } from "../leaveGuards";

/** The inputs start anew only when another device has changed what they show. Its values may come in another order. */
function useVersion(): string {
  const ad = useDraftAdValue("original")?.ad;
  return useMemo(() => JSON.stringify(Object.entries(DraftAdUtils.mapDraftAdToFormValues(ad)).sort()), [ad]);
}

/** Who returns to the form by a new login finds it open before their draft is there. */
export default function EditAdFormScreen() {
  const categoryID = useDraftAdValue("category")?.id ?? null;
  const makeField = useCategoryFieldForAttribute(categoryID, AdExtraFieldsKeys.MAKE);
  useConditionalPromptClearDraftBeforeLeave(
    makeField !== undefined && !CategoryFieldUtils.isFieldDisabledForEdit(makeField),
  );
  const dispatch = useDispatch();
  useReturn(() => void dispatch(catchUp()));
  const version = useVersion();
  return categoryID === null ? (
    <LoadingWithText />
  ) : (
    <AdFormScreen key={version} categoryID={categoryID} isEditForm />
  );
}
