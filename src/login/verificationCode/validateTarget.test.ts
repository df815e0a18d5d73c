import { type NavigationAction, StackActions, StackRouter } from "@react-navigation/native";
import { runSaga, stdChannel } from "redux-saga";
import { VerificationCodeReason } from "src/core";
import type { ActionBuilder } from "src/navigation";
import { expect, it, vi } from "vitest";
import { VerificationCodeActions } from "../constants";
import { validateTargetSaga } from "./validateTarget";

const options = {
  routeNames: ["phone", "resourceLoadingModal", "chat"],
  routeParamList: {},
  routeGetIdList: {},
};
const router = StackRouter({});
let state = router.getInitialState(options);

function dispatch(action: NavigationAction): void {
  state = router.getRehydratedState(
    router.getStateForAction(state, action as never, options) ?? state,
    options,
  );
}

vi.mock("../analytics", () => ({}));
vi.mock("src/navigation", async () => ({
  ...(await import("src/navigation/constants")),
  getRootState: () => state,
  navigationDispatch: (build: ActionBuilder) => dispatch({ ...build(state), target: state.key }),
}));

it.each(["refused", "cancelled"])("a request that is %s removes its cover, not a page above it", (end) => {
  state = router.getInitialState(options);
  const names = () => state.routes.map(({ name }) => name);
  const [target, reason] = ["+96170555123", VerificationCodeReason.VERIFY_USER_PROFILE];
  const channel = stdChannel();
  const task = runSaga({ channel, dispatch: channel.put }, () => validateTargetSaga(target, "phone", reason));
  dispatch(StackActions.push("chat"));
  expect(names()).toEqual(["phone", "resourceLoadingModal", "chat"]);
  if (end === "refused") {
    channel.put({ type: VerificationCodeActions.SEND_FAILED, target, reason });
  } else {
    task.cancel();
  }
  expect(names()).toEqual(["phone", "chat"]);
});
