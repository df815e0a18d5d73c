import { CAPTCHA, toScriptLiteral } from "src/core";

/** What the page posts besides a token. */
export const HCaptchaEvent = {
  CANCEL: "cancel",
  EXPIRED: "expired",
  ERROR: "error",
  RENDER_ERROR: "renderError",
} as const;
export type HCaptchaEvent = (typeof HCaptchaEvent)[keyof typeof HCaptchaEvent];

export const isCaptchaEvent = (message: string): message is HCaptchaEvent =>
  Object.values<string>(HCaptchaEvent).includes(message);

/** Posted when a check that was meant to stay unseen needs the person after all. */
export const CAPTCHA_OPENED = "open";

export type CaptchaSize = "normal" | "invisible";

interface CaptchaPageOptions {
  siteKey: string;
  language: string;
  size: CaptchaSize;
  theme: "light" | "dark";
  backgroundColor: string;
}

const escapeAttribute = (text: string) =>
  text.replaceAll("&", "&amp;").replaceAll('"', "&quot;").replaceAll("<", "&lt;");

function createScriptURL({ siteKey, language }: CaptchaPageOptions): string {
  const url = new URL(CAPTCHA.scriptURL);
  url.search = new URLSearchParams({
    onload: "onload",
    hl: language,
    host: siteKey + CAPTCHA.hostSuffix,
  }).toString();
  return url.toString();
}

/** The page that shows the provider's check and posts its outcome. */
export function createCaptchaPage(options: CaptchaPageOptions): string {
  const { siteKey, size, theme, backgroundColor } = options;
  return `<!DOCTYPE html>
<html>
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1.0">
    <script>
      function post(message) { window.ReactNativeWebView.postMessage(message); }
      function onload() {
        try {
          const widget = hcaptcha.render("captcha", {
            sitekey: ${toScriptLiteral(siteKey)},
            size: ${toScriptLiteral(size)},
            theme: ${toScriptLiteral(theme)},
            callback: post,
            "open-callback": () => { if (${toScriptLiteral(size)} === "invisible") post("${CAPTCHA_OPENED}"); },
            "close-callback": () => post("${HCaptchaEvent.CANCEL}"),
            "expired-callback": () => post("${HCaptchaEvent.EXPIRED}"),
            "chalexpired-callback": () => post("${HCaptchaEvent.CANCEL}"),
            "error-callback": () => post("${HCaptchaEvent.ERROR}"),
          });
          if (${toScriptLiteral(size)} === "invisible") hcaptcha.execute(widget);
        } catch {
          post("${HCaptchaEvent.RENDER_ERROR}");
        }
      }
    </script>
    <script src="${escapeAttribute(createScriptURL(options))}" async defer onerror="post('${HCaptchaEvent.ERROR}')"></script>
    <style>
      html, body { height: 100%; margin: 0; background: ${backgroundColor}; }
      #captcha { display: flex; align-items: center; justify-content: center; height: 100%; }
    </style>
  </head>
  <body><div id="captcha"></div></body>
</html>`;
}
