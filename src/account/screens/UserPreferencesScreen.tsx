import { Screen } from "src/generic/screen";
import { UserPreferencesHeader } from "../components/titledHeaders";
import { UserPreferencesList } from "../settings";

export default function UserPreferencesScreen() {
  return (
    <Screen header={<UserPreferencesHeader />}>
      <UserPreferencesList />
    </Screen>
  );
}
