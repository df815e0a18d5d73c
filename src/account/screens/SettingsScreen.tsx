import { Screen } from "src/generic/screen";
import { SettingsHeader } from "../components/titledHeaders";
import { SettingsList } from "../settings";

export default function SettingsScreen() {
  return (
    <Screen header={<SettingsHeader />}>
      <SettingsList />
    </Screen>
  );
}
