import { _ } from "src/core";
import { HeaderCloseButton, NavigationScreenHeader, Screen } from "src/generic";
import { NotificationList } from "../components/NotificationList";

export default function NotificationCenterScreen() {
  return (
    <Screen header={<NavigationScreenHeader title={_("Notifications")} accessoryLeft={HeaderCloseButton} />}>
      <NotificationList />
    </Screen>
  );
}
