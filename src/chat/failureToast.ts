import { _ } from "src/core";
import { Toast } from "src/generic/toast";

/** For what changes nothing on the screen when the service refuses it. */
export const showChatFailure = (): void =>
  Toast.show({
    type: "error",
    text2: _("We're having some problems right now. Please try again later."),
  });
