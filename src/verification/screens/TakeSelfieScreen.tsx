import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { VerificationImagePurpose } from "src/domain";
import { MainRoutes, useRouteParams } from "src/navigation";
import { EventName, PageType } from "src/tracking";
import { GuidedCamera } from "../components/GuidedCamera";
import { useTrackPress } from "../hooks";

export default function TakeSelfieScreen() {
  const { title } = useRouteParams(MainRoutes.USER_VERIFICATION_CAPTURE_FACE_IMAGE);
  const track = useTrackPress(PageType.VERIFICATION_TAKE_SELFIES);
  return (
    <GuidedCamera
      purpose={VerificationImagePurpose.FACE}
      guideStyle={styles.oval}
      title={title}
      cancelWarning={_("This will clear face photo progress")}
      onCancelled={() => track(EventName.VERIFICATION_CANCEL_PHOTO)}
    />
  );
}

const styles = StyleSheet.create({ oval: { width: 250, height: 350, borderRadius: "50%" } });
