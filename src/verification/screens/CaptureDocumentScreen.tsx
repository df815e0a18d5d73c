import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { MainRoutes, useRouteParams } from "src/navigation";
import { EventName, PageType } from "src/tracking";
import { GuidedCamera } from "../components/GuidedCamera";
import { useTrackPress } from "../hooks";

export default function CaptureDocumentScreen() {
  const { title, purpose } = useRouteParams(MainRoutes.USER_VERIFICATION_CAPTURE_DOCUMENT_IMAGE);
  const track = useTrackPress(PageType.VERIFICATION_SCAN_DOCUMENTS);
  return (
    <GuidedCamera
      purpose={purpose}
      guideStyle={styles.frame}
      title={title}
      message={_("Use a well-lit area and a simple dark background. Your entire ID must be in the frame.")}
      cancelWarning={_("This will clear documents photo progress")}
      onCancelled={() => track(EventName.VERIFICATION_CANCEL_DOCUMENTS, purpose)}
    />
  );
}

const styles = StyleSheet.create({ frame: { alignSelf: "stretch", height: 200, borderRadius: 20 } });
