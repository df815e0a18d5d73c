import { _, ErrorTracker } from "src/core";
import { CenteredScreenModal } from "src/generic/modals";
import { OpenAppSettings } from "src/generic/permissions";
import { ModalRoutes, useNavigation, useRouteParams } from "src/navigation";
import { CancelableAlert } from "../components/CancelableAlert";

/** Says which permission is missing and leads to the app's page in the system's settings. */
export default function SystemSettingsModal() {
  const { title, description } = useRouteParams(ModalRoutes.SYSTEM_SETTINGS_MODAL);
  const navigation = useNavigation();
  const openSettings = () => {
    navigation.goBack();
    OpenAppSettings.open().catch((error) => ErrorTracker.captureException(error));
  };
  return (
    <CenteredScreenModal>
      <CancelableAlert
        title={title}
        description={description}
        buttonTitle={_("SETTINGS")}
        onPress={openSettings}
        onCancelPress={() => navigation.goBack()}
      />
    </CenteredScreenModal>
  );
}
