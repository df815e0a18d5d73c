import { Screen } from "src/generic/screen";
import { NotificationsSettingsHeader } from "../components/titledHeaders";
import { UserNotificationsSettingsList } from "../settings";

export default function NotificationsSettingsScreen() {
  return (
    <Screen header={<NotificationsSettingsHeader />}>
      <UserNotificationsSettingsList />
    </Screen>
  );
}
