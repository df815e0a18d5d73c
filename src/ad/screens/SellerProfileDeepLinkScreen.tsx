import { _ } from "src/core";
import { BOTTOM_EDGE, LoadingOverlayWithText, Screen } from "src/generic";

/** Stands while the place in a link to a seller or an agency is looked up. */
export default function SellerProfileDeepLinkScreen() {
  return (
    <Screen edges={BOTTOM_EDGE}>
      <LoadingOverlayWithText loadingText={_("Loading profile...")} />
    </Screen>
  );
}
