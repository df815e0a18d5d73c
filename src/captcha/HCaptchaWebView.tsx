import { useMemo, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useHCaptchaSiteKey } from "src/api";
import { _, ErrorTracker, useLanguage } from "src/core";
import { Button, Spinner, Text } from "src/kit";
import { alerts } from "src/platform/alerts";
import { WebView, type WebViewHandle } from "src/platform/webView";
import { Dimensions } from "src/theme";
import { createCaptchaSource, HCaptchaEvent, isCaptchaEvent } from "./captchaPage";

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

/** The check that the anti-abuse service demands. */
export function HCaptchaWebView({ onSuccess }: { onSuccess: (token: string) => void }) {
  const webView = useRef<WebViewHandle>(null);
  const siteKey = useHCaptchaSiteKey();
  const language = useLanguage();
  const source = useMemo(() => siteKey && createCaptchaSource({ siteKey, language }), [siteKey, language]);
  const reload = () => webView.current?.reload();

  const handleMessage = (message: string) => {
    if (isCaptchaEvent(message)) {
      ErrorTracker.captureMessage(REPORTS[message], { errorSource: "Tolvik" });
      alerts.alert(describe(message), "", [{ text: _("Retry"), onPress: reload }]);
    } else if (message) {
      onSuccess(message);
    }
  };
  if (!source) {
    return (
      <Text category="h6" style={styles.message}>
        {_("No captcha found! Please contact support for assistance.")}
      </Text>
    );
  }
  return (
    <WebView
      ref={webView}
      source={source}
      title={_("Please verify your identity")}
      style={styles.page}
      onMessage={handleMessage}
      renderLoading={() => (
        <View style={styles.message}>
          <Text category="h6">{_("Captcha is loading...")}</Text>
          <Spinner />
        </View>
      )}
      renderError={() => (
        <View style={styles.message}>
          <Text category="h6">{_("Something went wrong")}</Text>
          <Button style={styles.retry} onPress={reload}>
            {_("Retry")}
          </Button>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  message: {
    marginTop: 3 * Dimensions.sectionSpacing,
    alignItems: "center",
    gap: Dimensions.primarySpacing,
    textAlign: "center",
  },
  retry: { width: "50%" },
});
