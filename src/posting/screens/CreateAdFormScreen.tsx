import { MainRoutes, useRouteParams } from "src/navigation";
import { AdFormScreen } from "../form/AdFormScreen";
import { usePersistDraftAdBeforeLeave } from "../leaveGuards";

export default function CreateAdFormScreen() {
  const { categoryID } = useRouteParams(MainRoutes.CREATE_AD_FORM);
  usePersistDraftAdBeforeLeave();
  return <AdFormScreen categoryID={categoryID} isEditForm={false} />;
}
