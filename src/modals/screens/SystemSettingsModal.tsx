import { useNavigation } from "@react-navigation/native";
import { _, ErrorTracker } from "src/core";
import { useRouteParams } from "src/core/screen";
import { CenteredScreenModal } from "src/generic/modals";
import { OpenAppSettings } from "src/generic/permissions";
import { CancelableAlert } from "../components/CancelableAlert";

interface SystemSettingsParams {
  title?: string;
  description: string;
}

/** Says which permission is missing and leads to the app's page in the system's settings. */
export default function SystemSettingsModal() {
  const { title, description } = useRouteParams<SystemSettingsParams>();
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
