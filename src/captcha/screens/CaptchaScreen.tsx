import { type RouteProp, useRoute } from "@react-navigation/native";
import { StyleSheet } from "react-native";
import { useOnCaptchaCompleted } from "src/api";
import { _ } from "src/core";
import { useBackButtonHandler } from "src/core/screen";
import { Logo, SafeAreaViewEdge, Screen, Subtitle } from "src/generic";
import { Dimensions } from "src/theme";
import { HCaptchaWebView } from "../HCaptchaWebView";

type Params = { captcha: { onSuccessAction?: string } | undefined };

const TOP_EDGE = [SafeAreaViewEdge.TOP] as const;

/** Left only by solving the check. */
export default function CaptchaScreen() {
  const { params } = useRoute<RouteProp<Params, "captcha">>();
  const completeCaptcha = useOnCaptchaCompleted();
  useBackButtonHandler();
  return (
    <Screen edges={TOP_EDGE} style={styles.screen}>
      <Logo height={Dimensions.screenHeight / 15} />
      <Subtitle text={_("Please verify your identity")} />
      <HCaptchaWebView onSuccess={(token) => completeCaptcha(token, params?.onSuccessAction)} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  screen: { gap: Dimensions.primarySpacing, paddingVertical: Dimensions.primarySpacing },
});
