import { useMemo } from "react";
import { _, BRANDING, useLanguage } from "src/core";
import { useTheme } from "src/kit";
import type { WebViewProps } from "src/platform/webView";
import { useIsDarkMode } from "src/theme";
import { type CaptchaSize, createCaptchaPage } from "./captchaPage";

type LoadRequest = Parameters<NonNullable<WebViewProps["onShouldStartLoad"]>>[0];

const isFrameWithin = ({ url, mainDocumentURL }: LoadRequest) =>
  mainDocumentURL !== undefined && mainDocumentURL !== url;

const isCaptchaPage = ({ url }: LoadRequest) =>
  url === "about:blank" || new URL(url).href === new URL(BRANDING.canonicalUrl).href;

/** Whatever the page posts may count as a token, so no other page takes its place. */
const staysOnPage = (request: LoadRequest) => isFrameWithin(request) || isCaptchaPage(request);

/** The check in the app's colours and language. It belongs to the marketplace's own site, as the provider expects. */
export function useCaptchaPage(siteKey: string, size: CaptchaSize) {
  const language = useLanguage();
  const theme = useIsDarkMode() ? "dark" : "light";
  const backgroundColor = useTheme()["background-basic-color-1"];
  const source = useMemo(
    () => ({
      html: createCaptchaPage({ siteKey, size, language, theme, backgroundColor }),
      baseUrl: BRANDING.canonicalUrl,
    }),
    [siteKey, size, language, theme, backgroundColor],
  );
  return { source, title: _("Please verify your identity"), onShouldStartLoad: staysOnPage };
}
