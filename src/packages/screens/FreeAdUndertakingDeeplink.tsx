import { _ } from "src/core";
import { LoadingWithText, Screen } from "src/generic";

/** Stands until the loader has fetched the ad of a fee link. */
export default function FreeAdUndertakingDeeplink() {
  return (
    <Screen>
      <LoadingWithText text={_("Loading ...")} />
    </Screen>
  );
}
