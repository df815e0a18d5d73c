import type { SendResult } from "src/chatsdk/types";
import { _ } from "src/core";
import { Toast } from "src/generic/toast";

/** For what changes nothing on the screen when the service refuses it. */
export const showChatFailure = (): void =>
  Toast.show({
    type: "error",
    text2: _("We're having some problems right now. Please try again later."),
  });

/** Says why an answer to an offer was not sent. */
export function showObstacle(obstacle: NonNullable<SendResult["obstacle"]>): void {
  if (obstacle === "offer changed") {
    Toast.show({ type: "error", text2: _("The offer has changed. Please answer the new one.") });
  } else {
    showChatFailure();
  }
}
