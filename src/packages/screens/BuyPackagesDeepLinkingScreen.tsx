import { _ } from "src/core";
import { LoadingWithText, Screen } from "src/generic";

/** Stands until the loader has opened the choice of a category. */
export default function BuyPackagesDeepLinkingScreen() {
  return (
    <Screen>
      <LoadingWithText text={_("Preparing data...")} />
    </Screen>
  );
}
