import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { Image } from "src/generic";
import { Button, Text } from "src/kit";
import { MainRoutes, useNavigation } from "src/navigation";
import { AssetImage } from "src/theme";
import { StepScreen } from "../components/StepScreen";
import { Hint } from "../components/texts";

export default function SelfieExampleScreen() {
  const { navigate } = useNavigation();
  const openCamera = () =>
    navigate(MainRoutes.USER_VERIFICATION_CAPTURE_FACE_IMAGE, {
      title: _("Take a frontal face photo first"),
    });
  return (
    <StepScreen title={_("Take photos")} step={3}>
      <Image source={AssetImage.SELFIE_EXAMPLE} resizeMode="contain" style={styles.example} />
      <Text category="h5" role="heading" style={styles.title}>
        {_("Take two selfie photos")}
      </Text>
      <Hint text={_("Stand against a plain background.")} />
      <Hint text={_("First take a photo from the front, then a photo from the side of your face")} />
      <Button size="large" onPress={openCamera}>
        {_("Open camera")}
      </Button>
    </StepScreen>
  );
}

const styles = StyleSheet.create({ example: { width: "100%", height: 300 }, title: { textAlign: "center" } });
