import { HeaderBackButton, NavigationScreenHeader, Screen } from "src/generic/screen";
import { MainRoutes, useRouteParams } from "src/navigation";
import { AuthWebView } from "../components/AuthWebView";

export default function WebViewLogin() {
  const request = useRouteParams(MainRoutes.WEBVIEW_LOGIN);
  return (
    <Screen header={<NavigationScreenHeader level="1" accessoryLeft={<HeaderBackButton />} />}>
      <AuthWebView {...request} />
    </Screen>
  );
}
