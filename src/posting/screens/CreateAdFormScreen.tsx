import { useSelector } from "src/core";
import { LoadingWithText } from "src/generic";
import { MainRoutes, useRouteParams } from "src/navigation";
import { AdFormScreen } from "../form/AdFormScreen";
import { usePersistDraftAdBeforeLeave } from "../leaveGuards";
import { selectDraftAdCategory } from "../selectors";

/** Who returns to the form by a new login finds it open before their draft is there. */
export default function CreateAdFormScreen() {
  const { categoryID } = useRouteParams(MainRoutes.CREATE_AD_FORM);
  const hasDraft = Boolean(useSelector(selectDraftAdCategory));
  usePersistDraftAdBeforeLeave();
  return hasDraft ? <AdFormScreen categoryID={categoryID} isEditForm={false} /> : <LoadingWithText />;
}
