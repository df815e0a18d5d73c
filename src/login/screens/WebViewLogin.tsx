import { useRoute } from "@react-navigation/native";
import type { SocialIdentityProvider } from "src/domain";
import { HeaderBackButton, NavigationScreenHeader, Screen } from "src/generic/screen";
import { AuthWebView } from "../components/AuthWebView";

export default function WebViewLogin() {
  const { identityProvider } = (useRoute().params ?? {}) as { identityProvider?: SocialIdentityProvider };
  return (
    <Screen header={<NavigationScreenHeader level="1" accessoryLeft={<HeaderBackButton />} />}>
      <AuthWebView identityProvider={identityProvider} />
    </Screen>
  );
}
