import type { NavigationAction } from "@react-navigation/native";
import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { _ } from "src/core";
import {
  useBeforeLeaveScreen,
  useCallbackBeforeLeaveScreen,
  useDispatchNavigationEventAction,
} from "src/generic";
import { MainRoutes } from "src/navigation";
import { alerts } from "src/platform/alerts";
import { interactions } from "src/platform/interactions";
import { persistDraftAd } from "./actions";
import { useClearDraftAd } from "./hooks";

/** The posting flow itself moves on by resetting the stack. */
export const FLOW_ACTIONS = ["RESET"];

const opensAdPage = ({ type, payload }: NavigationAction): boolean =>
  type === "NAVIGATE" &&
  payload !== undefined &&
  "name" in payload &&
  payload.name === MainRoutes.AD_DETAILS_SEARCH;

/** Asks before the edited draft is thrown away. */
export function useConditionalPromptClearDraftBeforeLeave(skipPrompt = false): void {
  const proceed = useDispatchNavigationEventAction();
  const clearDraft = useClearDraftAd();
  const callback = (action: NavigationAction) => {
    if (skipPrompt || opensAdPage(action)) {
      proceed(action);
      return;
    }
    const leave = () => {
      proceed(action);
      interactions.runAfter(clearDraft);
    };
    alerts.alert(_("You will lose progress"), _("By leaving the screen you will lose current progress."), [
      { text: _("LEAVE"), onPress: leave },
      { text: _("CANCEL"), style: "cancel" },
    ]);
  };
  useBeforeLeaveScreen({ callback, skippedActions: FLOW_ACTIONS });
}

export function usePersistDraftAdBeforeLeave(): void {
  const dispatch = useDispatch();
  useCallbackBeforeLeaveScreen({ callback: useCallback(() => void dispatch(persistDraftAd()), [dispatch]) });
}
