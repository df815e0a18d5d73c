import { useRouteParams } from "src/core/screen";
import { HeaderBackButton, NavigationScreenHeader, Screen } from "src/generic/screen";
import { WebView } from "../WebView";

interface WebViewParams {
  url?: string;
  title?: string;
}

export default function WebViewScreen() {
  const { url = "", title = "" } = useRouteParams<WebViewParams>();
  return (
    <Screen header={<NavigationScreenHeader title={title} level="1" accessoryLeft={<HeaderBackButton />} />}>
      <WebView source={{ uri: url }} title={title || undefined} />
    </Screen>
  );
}
