import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { useStore } from "src/core";
import { trackEventAction } from "src/tracking/actions";
import type { TrackedEvent } from "src/tracking/types";
import { MainRoutes } from "../constants";
import { selectSignInRoute, useNavigation } from "../protection";

function useTracked(event: TrackedEvent | undefined, open: () => void) {
  const dispatch = useDispatch();
  return () => {
    open();
    if (event) {
      dispatch(trackEventAction(event));
    }
  };
}

export function useNavigateToLogin(event?: TrackedEvent) {
  const navigation = useNavigation();
  const { getState } = useStore();
  return useTracked(event, () => navigation.navigate(selectSignInRoute(getState())));
}

export function useNavigateToRegister(event?: TrackedEvent) {
  const navigation = useNavigation();
  return useTracked(
    event,
    useCallback(() => navigation.navigate(MainRoutes.REGISTER), [navigation]),
  );
}
