import { runSaga, stdChannel } from "redux-saga";
import { VerificationCodeReason } from "src/core";
import { MainRoutes, navigate } from "src/navigation";
import { recordNavigation } from "src/navigation/testing";
import { expect, it } from "vitest";
import { VerificationCodeActions } from "../constants";
import { validateTargetSaga } from "./validateTarget";

it.each(["refused", "cancelled"])("a request that is %s removes its cover, not a page above it", (end) => {
  const names = recordNavigation().stack;
  const [target, reason] = ["+96170555123", VerificationCodeReason.VERIFY_USER_PROFILE];
  const channel = stdChannel();
  const task = runSaga({ channel, dispatch: channel.put }, () => validateTargetSaga(target, "phone", reason));
  navigate(MainRoutes.NOTIFICATION_CENTER);
  expect(names()).toEqual(["tab", "resourceLoadingModal", "notificationCenter"]);
  if (end === "refused") {
    channel.put({ type: VerificationCodeActions.SEND_FAILED, target, reason });
  } else {
    task.cancel();
  }
  expect(names()).toEqual(["tab", "notificationCenter"]);
});
