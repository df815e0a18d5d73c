import { useState } from "react";
import { useDispatch } from "react-redux";
import { useReturn } from "src/api/fresh";
import { useCategoryFieldForAttribute } from "src/categories";
import { AdExtraFieldsKeys, CategoryFieldUtils } from "src/domain";
import { catchUp } from "../actions";
import { AdFormScreen } from "../form/AdFormScreen";
import { useDraftAdValue } from "../hooks";
import { useConditionalPromptClearDraftBeforeLeave } from "../leaveGuards";

/** The inputs start anew with what was taken over from elsewhere. A form that loses its draft is being closed. */
function useVersion(): number | undefined {
  const loadedAt = useDraftAdValue("original")?.loadedAt;
  const [version, setVersion] = useState(loadedAt);
  if (loadedAt !== undefined && loadedAt !== version) {
    setVersion(loadedAt);
  }
  return version;
}

export default function EditAdFormScreen() {
  const categoryID = useDraftAdValue("category")?.id ?? null;
  const makeField = useCategoryFieldForAttribute(categoryID, AdExtraFieldsKeys.MAKE);
  useConditionalPromptClearDraftBeforeLeave(
    makeField !== undefined && !CategoryFieldUtils.isFieldDisabledForEdit(makeField),
  );
  const dispatch = useDispatch();
  useReturn(() => void dispatch(catchUp()));
  return <AdFormScreen key={useVersion()} categoryID={categoryID} isEditForm />;
}
