import type { BottomTabBarProps } from "@react-navigation/bottom-tabs";
import { View } from "react-native";
import { _, useSelector } from "src/core";
import { useTheme } from "src/kit";
import { CreditSummary } from "src/protool/credits/CreditSummary";
import { selectIsCreditBasedUser } from "src/session";
import { Icons, useIsDarkMode } from "src/theme";
import { BottomTabBar } from "./BottomTabBar";
import { BottomNavigationChatTab, Tab } from "./tabs";

const PRO_TOOL_POSITION = 3;
const shadow = { boxShadow: "0 11px 13px rgba(0, 0, 0, 0.4)" };

interface Props extends Pick<BottomTabBarProps, "state" | "navigation"> {
  /** The business tool stands in place of my ads. */
  showProtool: boolean;
}

export function MainBottomTabBar({ state, navigation, showProtool }: Props) {
  const theme = useTheme();
  const isDark = useIsDarkMode();
  const paysWithCredits = useSelector(selectIsCreditBasedUser);
  const showsCredits = showProtool && paysWithCredits && state.index === PRO_TOOL_POSITION;
  const frame = isDark ? { borderTopWidth: 1, borderTopColor: theme["border-basic-color-5"] } : shadow;
  const bar = [
    { backgroundColor: theme["background-basic-color-1"] },
    showsCredits && { borderTopWidth: 1, borderTopColor: theme["border-basic-color-3"] },
  ];
  return (
    <View style={frame}>
      {showsCredits && <CreditSummary tab={state.routes[PRO_TOOL_POSITION]} />}
      <BottomTabBar state={state} navigation={navigation} appearance="noIndicator" style={bar}>
        <Tab title={_("Home")} icons={[Icons.HOME, Icons.HOME_OUTLINE]} testID="home" />
        <BottomNavigationChatTab title={_("Chats")} testID="chats" />
        <Tab
          title={_("Sell")}
          icons={[Icons.SELL_ROUND, Icons.SELL_ROUND]}
          appearance="default"
          testID="sellButton"
        />
        {showProtool ? (
          <Tab title={_("Protool")} icons={[Icons.SMALL_LOGO, Icons.FLAT_SMALL_LOGO]} testID="protool" />
        ) : (
          <Tab title={_("My Ads")} icons={[Icons.STACK, Icons.STACK_OUTLINE]} testID="myAds" />
        )}
        <Tab title={_("Account")} icons={[Icons.PERSON, Icons.PERSON_OUTLINE]} testID="account" />
      </BottomTabBar>
    </View>
  );
}
