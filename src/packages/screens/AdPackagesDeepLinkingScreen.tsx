import { _ } from "src/core";
import { LoadingOverlayWithText, Screen } from "src/generic";

/** Stands until the loader has fetched the ad of a package link. */
export default function AdPackagesDeepLinkingScreen() {
  return (
    <Screen>
      <LoadingOverlayWithText loadingText={_("Loading packages...")} />
    </Screen>
  );
}
