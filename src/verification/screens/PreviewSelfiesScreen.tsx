import { _ } from "src/core";
import { MainRoutes, useNavigation } from "src/navigation";
import { alerts } from "src/platform/alerts";
import { EventName, PageType } from "src/tracking";
import { PreviewFooter, SelfiesPreview } from "../components/previews";
import { StepScreen } from "../components/StepScreen";
import { Hint } from "../components/texts";
import { useAreSelfiesUploaded, useTrackPress } from "../hooks";

export default function PreviewSelfiesScreen() {
  const navigation = useNavigation();
  const areUploaded = useAreSelfiesUploaded();
  const track = useTrackPress(PageType.VERIFICATION_PREVIEW_PHOTOS);
  const retake = () => {
    navigation.goBack();
    track(EventName.VERIFICATION_RETAKE_PHOTO);
  };
  const submit = () => {
    if (!areUploaded) {
      alerts.alert(_("Please make sure all photos are uploaded"));
      return;
    }
    navigation.navigate(MainRoutes.USER_VERIFICATION_PROFILE_DETAILS);
    track(EventName.VERIFICATION_SUBMIT_PHOTO);
  };
  return (
    <StepScreen
      title={_("Upload your photos")}
      step={3}
      footer={<PreviewFooter submitText={_("Upload")} onRetake={retake} onSubmit={submit} />}
    >
      <SelfiesPreview />
      <Hint text={_("Ensure the photos are not blurry and the details are clear")} />
    </StepScreen>
  );
}
