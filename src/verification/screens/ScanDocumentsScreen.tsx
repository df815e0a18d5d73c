import { useBrandName } from "src/api/settings";
import { _ } from "src/core";
import { VerificationImagePurpose } from "src/domain";
import { AlternativeSeparator } from "src/generic";
import { Button } from "src/kit";
import { MainRoutes, useNavigation } from "src/navigation";
import { Icons } from "src/theme";
import { EventName, PageType } from "src/tracking";
import { StepScreen } from "../components/StepScreen";
import { Hint, VerificationMessageContainer } from "../components/texts";
import { useTrackPress } from "../hooks";

export default function ScanDocumentsScreen() {
  const { navigate } = useNavigation();
  const brandName = useBrandName();
  const track = useTrackPress(PageType.VERIFICATION_SCAN_DOCUMENTS_START);
  const scan = (purpose: VerificationImagePurpose, title: string) => {
    navigate(MainRoutes.USER_VERIFICATION_CAPTURE_DOCUMENT_IMAGE, { title, purpose });
    track(EventName.VERIFICATION_SCAN_DOCUMENTS, purpose);
  };
  return (
    <StepScreen title={_("Scan your documents")} step={2}>
      <VerificationMessageContainer iconName={Icons.VERIFY} title={_("Take a photo of your ID")} />
      <Hint text={_("This helps us prevent anyone from creating fake accounts using your details")} />
      <Hint
        text={_(
          "<em>{brandName} verification</em> is an exclusive service. Your data will be processed securely and will not be disclosed to any third party",
          { brandName },
        )}
      />
      <Button size="large" onPress={() => scan(VerificationImagePurpose.ID, _("Front of your ID"))}>
        {_("Scan your ID")}
      </Button>
      <AlternativeSeparator />
      <Button
        size="large"
        appearance="outline"
        onPress={() => scan(VerificationImagePurpose.PASSPORT, _("Data page of your passport"))}
      >
        {_("Scan your passport")}
      </Button>
    </StepScreen>
  );
}
