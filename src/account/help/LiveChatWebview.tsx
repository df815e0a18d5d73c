import { useMemo } from "react";
import { useSupportChatConfig } from "src/api/settings";
import { _, BRANDING, i18n } from "src/core";
import { WebView } from "src/webview";
import { createLiveChatPage, LiveChatMessage } from "./liveChatPage";

interface LiveChatWebviewProps {
  onChatClosed: () => void;
  onChatLoaded: () => void;
  onLoadingFailed: () => void;
}

export function LiveChatWebview({ onChatClosed, onChatLoaded, onLoadingFailed }: LiveChatWebviewProps) {
  const { snippetURL = "", key = "", department = "" } = useSupportChatConfig() ?? {};
  const source = useMemo(
    () => ({
      html: createLiveChatPage({ snippetURL, key, department, language: i18n.language }),
      baseUrl: BRANDING.canonicalUrl,
    }),
    [snippetURL, key, department],
  );
  const listeners = new Map<string, () => void>([
    [LiveChatMessage.LOADED, onChatLoaded],
    [LiveChatMessage.CLOSED, onChatClosed],
    [LiveChatMessage.FAILED, onLoadingFailed],
  ]);
  return (
    <WebView
      source={source}
      title={_("Chat with us")}
      sharedCookiesEnabled
      ignoreDefaultInterceptor
      onMessage={(message) => listeners.get(message)?.()}
      onError={() => onLoadingFailed()}
    />
  );
}
