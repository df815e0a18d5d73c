import { StyleSheet } from "react-native";
import { useOnCaptchaCompleted } from "src/api";
import { _ } from "src/core";
import { useBackButtonHandler } from "src/core/screen";
import { Logo, Screen, Subtitle, TOP_EDGE } from "src/generic";
import { MainRoutes, useRouteParams } from "src/navigation";
import { Dimensions } from "src/theme";
import { HCaptchaWebView } from "../HCaptchaWebView";

/** Left only by solving the check. */
export default function CaptchaScreen() {
  const { onSuccessAction, round } = useRouteParams(MainRoutes.CAPTCHA);
  const completeCaptcha = useOnCaptchaCompleted();
  useBackButtonHandler();
  return (
    <Screen edges={TOP_EDGE} style={styles.screen}>
      <Logo height={Dimensions.screenHeight / 15} />
      <Subtitle role="heading" text={_("Please verify your identity")} />
      <HCaptchaWebView key={round} onSuccess={(token) => completeCaptcha(token, onSuccessAction)} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  screen: { gap: Dimensions.primarySpacing, paddingVertical: Dimensions.primarySpacing },
});
