import { useState } from "react";
import { HeaderBackButton, NavigationScreenHeader, Screen } from "src/generic/screen";
import { isOnSite, MainRoutes, useRouteParams } from "src/navigation";
import { WebView } from "../WebView";

/** Nothing for the marketplace's own pages. */
const getForeignHost = (address: string): string | undefined =>
  isOnSite(address) ? undefined : /^https?:\/\/(?:[^/?#]*@)?([^/?#]+)/i.exec(address)?.[1];

/** Names whose page it is, as a browser would: the header is the app's, whatever the page looks like. */
export default function WebViewScreen() {
  const { url = "", title = "" } = useRouteParams(MainRoutes.WEB_VIEW);
  const [address, setAddress] = useState(url);
  const header = (
    <NavigationScreenHeader
      title={title}
      subtitle={getForeignHost(address)}
      level="1"
      accessoryLeft={<HeaderBackButton />}
    />
  );
  return (
    <Screen header={header}>
      <WebView source={{ uri: url }} title={title || undefined} onPage={setAddress} />
    </Screen>
  );
}
