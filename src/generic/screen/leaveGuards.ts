import { type NavigationAction, useNavigation, usePreventRemove } from "@react-navigation/native";
import { useCallback, useEffect, useRef } from "react";
import { EMPTY_ARRAY } from "src/core";

interface Skipping {
  /** Types of navigation actions that may remove the screen unasked. */
  skippedActions?: readonly string[];
}

interface LeaveGuard extends Skipping {
  /** Gets the navigation that was stopped. Nothing happens to it unless someone dispatches it. */
  callback: (action: NavigationAction) => void;
}

/** Answers a function that carries a stopped navigation out. */
export function useDispatchNavigationEventAction(): (action: NavigationAction) => void {
  const navigation = useNavigation();
  return useCallback((action) => navigation.dispatch(action), [navigation]);
}

/** Stops every navigation that would remove the current screen and hands it over. */
export function useBeforeLeaveScreen({ callback, skippedActions = EMPTY_ARRAY }: LeaveGuard): void {
  const dispatch = useDispatchNavigationEventAction();
  usePreventRemove(true, ({ data: { action } }) => {
    if (skippedActions.includes(action.type)) {
      dispatch(action);
    } else {
      callback(action);
    }
  });
}

interface LeaveCallback extends Skipping {
  callback: () => void;
}

/**
 * Does something before the current screen is left. It neither stops nor repeats the navigation, so that any number of
 * these can stand on one screen.
 */
export function useCallbackBeforeLeaveScreen({
  callback,
  skippedActions = EMPTY_ARRAY,
}: LeaveCallback): void {
  const navigation = useNavigation();
  // A navigation that a guard stopped and then let go on is not announced a second time.
  const owed = useRef<(() => void) | undefined>(undefined);
  useEffect(() => () => owed.current?.(), []);
  useEffect(
    () =>
      navigation.addListener("beforeRemove", ({ data, defaultPrevented }) => {
        const due = skippedActions.includes(data.action.type) ? undefined : callback;
        owed.current = defaultPrevented ? due : undefined;
        if (!defaultPrevented) {
          due?.();
        }
      }),
    [navigation, callback, skippedActions],
  );
}
