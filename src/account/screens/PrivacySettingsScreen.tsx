import { ScrollView } from "react-native";
import { Screen, TinyDivider } from "src/generic";
import { PrivacySettingsHeader } from "../components/titledHeaders";
import { ChangePasswordSetting, CommunicationMethodSetting } from "../settings";

export default function PrivacySettingsScreen() {
  return (
    <Screen header={<PrivacySettingsHeader />}>
      <ScrollView>
        <CommunicationMethodSetting />
        <TinyDivider />
        <ChangePasswordSetting />
        <TinyDivider />
      </ScrollView>
    </Screen>
  );
}
