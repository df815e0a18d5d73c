import { _, useSelector } from "src/core";
import { MainRoutes, useNavigation } from "src/navigation";
import { alerts } from "src/platform/alerts";
import { EventName, PageType } from "src/tracking";
import { DocumentsPreview, PreviewFooter } from "../components/previews";
import { StepScreen } from "../components/StepScreen";
import { Hint } from "../components/texts";
import { useAreDocumentsUploaded, useTrackPress } from "../hooks";
import { selectDocumentsPurpose } from "../selectors";

export default function PreviewDocumentsScreen() {
  const navigation = useNavigation();
  const areUploaded = useAreDocumentsUploaded();
  const purpose = useSelector(selectDocumentsPurpose);
  const track = useTrackPress(PageType.VERIFICATION_PREVIEW_DOCUMENTS);
  const retake = () => {
    navigation.goBack();
    track(EventName.VERIFICATION_RETAKE_DOCUMENTS, purpose);
  };
  const submit = () => {
    if (!areUploaded) {
      alerts.alert(_("Please make sure all documents are uploaded"));
      return;
    }
    navigation.navigate(MainRoutes.USER_VERIFICATION_SELFIE_EXAMPLE_SCREEN);
    track(EventName.VERIFICATION_SUBMIT_DOCUMENTS, purpose);
  };
  return (
    <StepScreen
      title={_("Submit documents")}
      step={2}
      footer={<PreviewFooter submitText={_("Submit")} onRetake={retake} onSubmit={submit} />}
    >
      <DocumentsPreview />
      <Hint text={_("Ensure the photos are not blurry and the details on your ID are clear")} />
    </StepScreen>
  );
}
