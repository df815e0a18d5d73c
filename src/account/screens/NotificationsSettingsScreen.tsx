import { useFresh } from "src/api/fresh";
import { Resource } from "src/core";
import { Screen } from "src/generic/screen";
import { NotificationsSettingsHeader } from "../components/titledHeaders";
import { UserNotificationsSettingsList } from "../settings";

export default function NotificationsSettingsScreen() {
  useFresh(Resource.USER_SETTINGS);
  return (
    <Screen header={<NotificationsSettingsHeader />}>
      <UserNotificationsSettingsList />
    </Screen>
  );
}
