import { useEffect, useRef } from "react";
import { ErrorTracker } from "src/core";
import { providerWindow } from "src/platform/webSignIn";
import { PageLoading, useIsSessionFresh, WebView, type WebViewProps } from "./WebView";

interface ProviderPageProps extends Pick<WebViewProps, "title" | "sharedCookiesEnabled" | "incognito"> {
  uri: string;
  /** Whether the page has led back, with this address. */
  isEnd: (address: string) => boolean;
  /** Called once; with null when the person has left the page. */
  onEnd: (address: string | null) => void;
}

function PageInView({ uri, isEnd, onEnd, ...props }: ProviderPageProps) {
  // Phones report one address several times.
  const hasEnded = useRef(false);
  const watchForEnd = (address: string) => {
    if (!hasEnded.current && isEnd(address)) {
      hasEnded.current = true;
      onEnd(address);
    }
    return false;
  };
  return <WebView {...props} source={{ uri }} ignoreDefaultInterceptor interceptors={[watchForEnd]} />;
}

function PageInWindow(props: ProviderPageProps) {
  const isSessionFresh = useIsSessionFresh();
  const latest = useRef(props);
  latest.current = props;
  useEffect(() => {
    if (!isSessionFresh) {
      return;
    }
    const { uri, isEnd } = latest.current;
    providerWindow
      ?.show(uri, isEnd)
      .catch((error: unknown) => {
        ErrorTracker.captureException(error);
        return null;
      })
      .then((address) => latest.current.onEnd(address));
  }, [isSessionFresh]);
  return <PageLoading />;
}

/** A page that leads on to an outside provider, and back. */
export const ProviderPage = providerWindow ? PageInWindow : PageInView;
