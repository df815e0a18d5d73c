import { useRouteParams } from "src/core/screen";
import type { SocialIdentityProvider } from "src/domain";
import { HeaderBackButton, NavigationScreenHeader, Screen } from "src/generic/screen";
import { AuthWebView } from "../components/AuthWebView";

export default function WebViewLogin() {
  const { identityProvider } = useRouteParams<{ identityProvider?: SocialIdentityProvider }>();
  return (
    <Screen header={<NavigationScreenHeader level="1" accessoryLeft={<HeaderBackButton />} />}>
      <AuthWebView identityProvider={identityProvider} />
    </Screen>
  );
}
