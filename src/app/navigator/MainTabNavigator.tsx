import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { lazy } from "react";
import { headerHiddenScreenOptions, MainTabRoutes } from "src/navigation";
import { ScreenLayout } from "./ScreenLayout";
import { tabScreens } from "./screens/tabScreens";

const Tabs = createBottomTabNavigator();

const tabs = tabScreens
  .filter(({ name }) => name !== MainTabRoutes.PROTOOL)
  .map((entry) => (
    <Tabs.Screen key={entry.name} name={entry.name} component={entry.component ?? lazy(entry.load)} />
  ));

export function MainTabNavigator() {
  return (
    <Tabs.Navigator
      initialRouteName={MainTabRoutes.EXPLORE}
      screenOptions={headerHiddenScreenOptions}
      screenLayout={ScreenLayout}
    >
      {tabs}
    </Tabs.Navigator>
  );
}
