import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { enableScreens } from "react-native-screens";
import {
  headerHiddenScreenOptions,
  MainTabRoutes,
  tabNavigatorListeners,
  useShouldShowProTool,
} from "src/navigation";
import { createFetchedScreen } from "./fetchedScreen";
import { ScreenLayout } from "./ScreenLayout";
import { tabScreens } from "./screens/tabScreens";
import { MainBottomTabBar } from "./tabBar/MainBottomTabBar";

// In the browser, too, the tabs that are not open are out of the keyboard's reach.
enableScreens();

const Tabs = createBottomTabNavigator();

const tabs = tabScreens.map((entry) => (
  <Tabs.Screen
    key={entry.name}
    name={entry.name}
    component={entry.component ?? createFetchedScreen(entry.load)}
    getId={entry.getId}
  />
));

const without = (hidden: string) => tabs.filter(({ key }) => key !== hidden);
const withMyAds = without(MainTabRoutes.PROTOOL);
const withProTool = without(MainTabRoutes.MY_ADS);

export function MainTabNavigator() {
  const showProtool = useShouldShowProTool();
  return (
    <Tabs.Navigator
      initialRouteName={MainTabRoutes.EXPLORE}
      screenOptions={headerHiddenScreenOptions}
      screenListeners={tabNavigatorListeners}
      screenLayout={ScreenLayout}
      tabBar={({ state, navigation }) => (
        <MainBottomTabBar state={state} navigation={navigation} showProtool={showProtool} />
      )}
    >
      {showProtool ? withProTool : withMyAds}
    </Tabs.Navigator>
  );
}
