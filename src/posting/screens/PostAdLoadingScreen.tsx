import { _ } from "src/core";
import { LoadingWithText, useBeforeLeaveScreen } from "src/generic";
import { FLOW_ACTIONS } from "../leaveGuards";

// The ad is on its way and can't be called back.
const stay = { callback: () => undefined, skippedActions: FLOW_ACTIONS };

export default function PostAdLoadingScreen() {
  useBeforeLeaveScreen(stay);
  return <LoadingWithText text={_("Publishing ...")} />;
}
