import type { BottomTabBarProps as KitTabBarProps } from "@react-navigation/bottom-tabs";
import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { useDispatch } from "react-redux";
import { addTestID } from "src/core";
import { BOTTOM_EDGE } from "src/generic";
import { BottomNavigation, type BottomNavigationProps, useTheme } from "src/kit";
import type { MainTabRoute } from "src/navigation";
import { MainTabRoutes, useNavigateToAdCreation, useProtectedNavigation } from "src/navigation";
import { SafeAreaView } from "src/platform/safeArea";
import { EventName, PageSection, PageType, trackEventAction } from "src/tracking";

const pressEvents: Readonly<Partial<Record<string, EventName>>> = {
  [MainTabRoutes.EXPLORE]: EventName.TAB_BAR_CLICK_HOME,
  [MainTabRoutes.CHAT_INBOX]: EventName.TAB_BAR_CLICK_CHATS,
  [MainTabRoutes.PLACEHOLDER_SELL]: EventName.TAB_BAR_CLICK_SELL,
  [MainTabRoutes.MY_ADS]: EventName.TAB_BAR_CLICK_MY_ADS,
  [MainTabRoutes.PROTOOL]: EventName.TAB_BAR_CLICK_PROTOOL,
  [MainTabRoutes.MY_ACCOUNT]: EventName.TAB_BAR_CLICK_ACCOUNT,
};
const parameters = { page_type: PageType.HOME, page_section: PageSection.FOOTER };

export interface BottomTabBarProps
  extends Pick<KitTabBarProps, "state" | "navigation">,
    Pick<BottomNavigationProps, "appearance"> {
  /** In the order of the navigator's routes. */
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Reports each press. The sell tab starts an ad, any other opens as far as the account may. */
export function BottomTabBar({ state, navigation, children, style, ...bar }: BottomTabBarProps) {
  const theme = useTheme();
  const dispatch = useDispatch();
  const { navigate } = useProtectedNavigation(navigation);
  const startAd = useNavigateToAdCreation();

  const onSelect = (index: number) => {
    const route = state.routeNames[index] as MainTabRoute;
    const event = pressEvents[route];
    if (event) {
      dispatch(trackEventAction({ event, parameters }));
    }
    if (route === MainTabRoutes.PLACEHOLDER_SELL) {
      startAd();
    } else {
      navigate(route);
    }
  };

  return (
    <SafeAreaView edges={BOTTOM_EDGE} style={[{ backgroundColor: theme["background-basic-color-2"] }, style]}>
      <BottomNavigation
        {...bar}
        {...addTestID("bottomNavigationBar")}
        selectedIndex={state.index}
        onSelect={onSelect}
      >
        {children}
      </BottomNavigation>
    </SafeAreaView>
  );
}
