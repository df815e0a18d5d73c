import { toScriptLiteral } from "src/core";

/** What the page posts to the app. */
export const LiveChatMessage = { LOADED: "loaded", CLOSED: "closed", FAILED: "failed" } as const;

interface LiveChatOptions {
  snippetURL: string;
  key: string;
  department: string;
  language: string;
}

/** A page that opens the help desk's chat widget and nothing else. */
export function createLiveChatPage({ snippetURL, key, department, language }: LiveChatOptions): string {
  return `<!DOCTYPE html>
<html>
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1.0">
  </head>
  <body>
    <script>
      function post(message) { window.ReactNativeWebView.postMessage(message); }
      const snippet = document.createElement("script");
      snippet.id = "ze-snippet";
      snippet.src = ${toScriptLiteral(`${snippetURL}?key=${encodeURIComponent(key)}`)};
      snippet.onerror = () => post("${LiveChatMessage.FAILED}");
      snippet.onload = () => {
        const departments = { enabled: [], select: ${toScriptLiteral(department)} };
        zE("webWidget", "updateSettings", { webWidget: { chat: { departments } } });
        zE("webWidget:on", "chat:connected", () => post("${LiveChatMessage.LOADED}"));
        zE("webWidget:on", "close", () => post("${LiveChatMessage.CLOSED}"));
        zE("webWidget", "setLocale", ${toScriptLiteral(language)});
        zE("webWidget", "open");
      };
      document.body.append(snippet);
    </script>
  </body>
</html>`;
}
