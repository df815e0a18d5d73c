import { useUserProfile } from "src/session";
import { LoggedInScreen } from "../tab/LoggedInScreen";
import { LoggedOutScreen } from "../tab/LoggedOutScreen";

export default function MyAccountScreen() {
  const profile = useUserProfile();
  return profile ? <LoggedInScreen profile={profile} /> : <LoggedOutScreen />;
}
