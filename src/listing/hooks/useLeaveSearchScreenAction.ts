import { useRoute } from "@react-navigation/native";
import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { clearFiltersAction } from "src/filters/actions";
import { useCallbackBeforeLeaveScreen } from "src/generic";
import { MainRoutes, useNavigation } from "src/navigation";

/** A new search opens its results by resetting the stack. */
const NEW_SEARCH = ["RESET"];

/** Forgets the filters when the results are left, unless the screen beneath goes on working with them. */
export function useLeaveSearchScreenAction(): void {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const { key } = useRoute();
  const callback = useCallback(() => {
    const routes = navigation.getState()?.routes ?? [];
    const beneath = routes[routes.findIndex((route) => route.key === key) - 1];
    if (beneath && beneath.name !== MainRoutes.PROPERTY_VERTICAL_HOME) {
      dispatch(clearFiltersAction());
    }
  }, [navigation, dispatch, key]);
  useCallbackBeforeLeaveScreen({ callback, skippedActions: NEW_SEARCH });
}
