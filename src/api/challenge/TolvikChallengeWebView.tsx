import { BRANDING, useSelector } from "src/core";
import { WebView } from "src/platform/webView";
import { useHandleChallengeWebviewMessage } from "./hooks";
import { selectTolvikChallenge } from "./selectors";

const HIDDEN = { flex: 0, height: 0 };

/** Runs the challenge page out of sight. Mounted once, at the root of the app. */
export function TolvikChallengeWebView() {
  const page = useSelector(selectTolvikChallenge);
  const onMessage = useHandleChallengeWebviewMessage();
  return page === null ? null : (
    <WebView
      source={{ html: page, baseUrl: BRANDING.canonicalUrl }}
      originWhitelist={["*"]}
      onMessage={onMessage}
      style={HIDDEN}
      containerStyle={HIDDEN}
    />
  );
}
