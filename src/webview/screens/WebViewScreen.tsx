import { HeaderBackButton, NavigationScreenHeader, Screen } from "src/generic/screen";
import { MainRoutes, useRouteParams } from "src/navigation";
import { WebView } from "../WebView";

export default function WebViewScreen() {
  const { url = "", title = "" } = useRouteParams(MainRoutes.WEB_VIEW);
  return (
    <Screen header={<NavigationScreenHeader title={title} level="1" accessoryLeft={<HeaderBackButton />} />}>
      <WebView source={{ uri: url }} title={title || undefined} />
    </Screen>
  );
}
