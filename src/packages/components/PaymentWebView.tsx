import { useRef } from "react";
import { _, BRANDING, useLanguage } from "src/core";
import { system } from "src/platform/system";
import { WebView } from "src/webview";

const createPaymentSelectionLink = (path: string, language: string): string =>
  `${BRANDING.canonicalUrl}${language === BRANDING.primaryLanguage ? "" : `/${language}`}/payment-selection/${path}?hideHeader=true`;

interface PaymentWebViewProps {
  /** Which of the site's payment pages. */
  path: string;
  /** Whether the page has done its work on reaching an address. */
  isLastAddress: (url: string) => boolean;
  /** Called once, though the web view reports an address several times. */
  onLastAddress: (url: string) => void;
  /** Called after each page that follows the first: a browser hides the address of another host's page. */
  onFurtherPage?: () => void;
  blockedRoutes?: readonly string[];
}

/** A payment page of the site, which knows the user by the session's cookies. */
export function PaymentWebView({
  path,
  isLastAddress,
  onLastAddress,
  onFurtherPage,
  blockedRoutes,
}: PaymentWebViewProps) {
  const hasEnded = useRef(false);
  const isFirstPage = useRef(true);
  const intercept = (url: string) => {
    const isLast = isLastAddress(url);
    if (isLast && !hasEnded.current) {
      hasEnded.current = true;
      onLastAddress(url);
    }
    return isLast;
  };
  const followLoad = () => {
    if (!isFirstPage.current && !hasEnded.current) {
      onFurtherPage?.();
    }
    isFirstPage.current = false;
  };
  return (
    <WebView
      title={_("Payment selection")}
      source={{ uri: createPaymentSelectionLink(path, useLanguage()) }}
      sharedCookiesEnabled
      incognito={system.isIOS}
      retriesFromStart
      onLoad={followLoad}
      interceptors={[intercept]}
      interceptorBlockedRoutes={blockedRoutes}
    />
  );
}
