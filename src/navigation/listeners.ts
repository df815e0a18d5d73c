import { StackActions } from "@react-navigation/native";
import { useCallback } from "react";
import { selectEnableProtool } from "src/api";
import { useSelector } from "src/core";
import type { StateWithSession } from "src/session/types";
import { selectIsProtoolUser } from "src/session/user/selectors";
import { LoadersRegistry, NavigationAnimationEndChanel } from "./loaders";
import { useNavigation } from "./protection";
import { endTransitions } from "./transitions/running";

/** Wakes one waiting loader for each that the route has. */
function announceTransitionEnd(route: string): void {
  for (const { options } of LoadersRegistry.get(route) ?? []) {
    if (options?.runAfterInteraction) {
      NavigationAnimationEndChanel.put("end");
    }
  }
}

interface Screen {
  route: { name: string };
}

export const stackNavigatorListeners = ({ route }: Screen) => ({
  transitionEnd: ({ data }: { data: { closing: boolean } }) => {
    if (!data.closing) {
      endTransitions();
      announceTransitionEnd(route.name);
    }
  },
});

export const tabNavigatorListeners = ({ route }: Screen) => ({
  focus: () => announceTransitionEnd(route.name),
});

const ANY = "any";

/** My ads with another filter or status are another screen. */
export function getMyAdsScreenId({ params }: { params?: Readonly<object> }): string {
  const { filter, adStatus } = (params ?? {}) as { filter?: string; adStatus?: string };
  return filter || adStatus ? `${filter || ANY}-${adStatus || ANY}` : "myAdsID";
}

/** Whether the business tool takes the place of my ads. */
export const selectShouldShowProTool = (state: StateWithSession): boolean =>
  selectEnableProtool(state) && selectIsProtoolUser(state);

export const useShouldShowProTool = () => useSelector(selectShouldShowProTool);

/** Closes as many screens as it is told to. */
export function usePopNavigationStack() {
  const navigation = useNavigation();
  return useCallback((count: number) => navigation.dispatch(StackActions.pop(count)), [navigation]);
}
