import { useRef, useState } from "react";
import { Text } from "react-native";
import { WebView, type WebViewHandle, type WebViewSource } from "src/platform/webView";
import { Control } from "./Control.tsx";

export interface PageScreenProps {
  source: WebViewSource;
  /** Addresses that contain this text are taken over by the app. */
  blocked?: string;
}

/** Shows a page, and below it what the page said and where it went. */
export function PageScreen({ source, blocked }: PageScreenProps) {
  const view = useRef<WebViewHandle>(null);
  const [events, setEvents] = useState<string[]>([]);
  const add = (event: string) => setEvents((known) => [...known, event]);
  return (
    <div style={{ display: "flex", flexDirection: "column", flex: 1 }}>
      <WebView
        ref={view}
        source={source}
        title="Site"
        onMessage={(text) => add(`message ${text}`)}
        onNavigation={({ url, canGoBack, loading }) => {
          const path = URL.canParse(url) ? new URL(url).pathname : url;
          add(`${loading ? "to" : "at"} ${path}${canGoBack ? " +back" : ""}`);
          if (blocked && url.includes(blocked)) {
            view.current?.stopLoading();
          }
        }}
        onError={() => add("error")}
        renderLoading={() => <Text>Loading</Text>}
        renderError={() => <Text>Failed</Text>}
      />
      <Control label="Back" onPress={() => view.current?.goBack()} />
      <Control label="Reload" onPress={() => view.current?.reload()} />
      <ol aria-label="Events">
        {events.map((event, index) => (
          <li key={index}>{event}</li>
        ))}
      </ol>
    </div>
  );
}
