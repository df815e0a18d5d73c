import { _ } from "src/core";
import { LoadingWithText, Screen } from "src/generic";

export default function UserVerificationDeepLinkScreen() {
  return (
    <Screen>
      <LoadingWithText text={_("Loading ...")} />
    </Screen>
  );
}
