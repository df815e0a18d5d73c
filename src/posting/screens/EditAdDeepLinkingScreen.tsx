import { _ } from "src/core";
import { BOTTOM_EDGE, LoadingOverlayWithText, Screen } from "src/generic";

export default function EditAdDeepLinkingScreen() {
  return (
    <Screen edges={BOTTOM_EDGE}>
      <LoadingOverlayWithText loadingText={_("Preparing your ad...")} />
    </Screen>
  );
}
