import { useRef } from "react";
import { StyleSheet } from "react-native";
import { useHCaptchaSiteKey } from "src/api";
import { _, ErrorTracker } from "src/core";
import { Button, Layout, Spinner, Text } from "src/kit";
import { alerts } from "src/platform/alerts";
import { WebView, type WebViewHandle } from "src/platform/webView";
import { Dimensions } from "src/theme";
import { HCaptchaEvent, isCaptchaEvent } from "./captchaPage";
import { useCaptchaPage } from "./useCaptchaPage";

const REPORTS: Readonly<Record<HCaptchaEvent, string>> = {
  [HCaptchaEvent.EXPIRED]: "Captcha expired",
  [HCaptchaEvent.ERROR]: "Captcha error",
  [HCaptchaEvent.RENDER_ERROR]: "Captcha rendering error",
  [HCaptchaEvent.CANCEL]: "Captcha canceled",
};

function describe(event: HCaptchaEvent): string {
  switch (event) {
    case HCaptchaEvent.EXPIRED:
      return _("Captcha expired, please retry.");
    case HCaptchaEvent.CANCEL:
      return _("Captcha validation was canceled");
    default:
      return _("There was a problem during validation process, please retry.");
  }
}

interface HCaptchaWebViewProps {
  onSuccess: (token: string) => void;
}

function Check({ siteKey, onSuccess }: HCaptchaWebViewProps & { siteKey: string }) {
  const webView = useRef<WebViewHandle>(null);
  const page = useCaptchaPage(siteKey, "normal");
  const reload = () => webView.current?.reload();
  const handleMessage = (message: string) => {
    if (isCaptchaEvent(message)) {
      ErrorTracker.captureMessage(REPORTS[message], { errorSource: "Tolvik" });
      alerts.alert(describe(message), "", [{ text: _("Retry"), onPress: reload }]);
    } else if (message) {
      onSuccess(message);
    }
  };
  return (
    <WebView
      ref={webView}
      {...page}
      style={styles.page}
      onMessage={handleMessage}
      renderLoading={() => (
        <Layout style={[styles.cover, styles.message]}>
          <Text category="h6">{_("Captcha is loading...")}</Text>
          <Spinner />
        </Layout>
      )}
      renderError={() => (
        <Layout style={[styles.cover, styles.message]}>
          <Text category="h6">{_("Something went wrong")}</Text>
          <Button style={styles.retry} onPress={reload}>
            {_("Retry")}
          </Button>
        </Layout>
      )}
    />
  );
}

/** The check that the anti-abuse service demands. */
export function HCaptchaWebView({ onSuccess }: HCaptchaWebViewProps) {
  const siteKey = useHCaptchaSiteKey();
  return siteKey ? (
    <Check siteKey={siteKey} onSuccess={onSuccess} />
  ) : (
    <Text category="h6" style={styles.message}>
      {_("No captcha found! Please contact support for assistance.")}
    </Text>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // The page beneath is white until it has come.
  cover: { position: "absolute", inset: 0 },
  message: {
    paddingTop: 3 * Dimensions.sectionSpacing,
    alignItems: "center",
    gap: Dimensions.primarySpacing,
    textAlign: "center",
  },
  retry: { width: "50%" },
});
