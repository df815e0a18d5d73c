import { ScrollView } from "react-native";
import { useFresh } from "src/api/fresh";
import { Resource } from "src/core";
import { Screen, TinyDivider } from "src/generic";
import { PrivacySettingsHeader } from "../components/titledHeaders";
import { ChangePasswordSetting, CommunicationMethodSetting } from "../settings";

export default function PrivacySettingsScreen() {
  useFresh(Resource.USER_SETTINGS);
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
