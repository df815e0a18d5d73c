import { createNativeStackNavigator } from "@react-navigation/native-stack";
import {
  adaptStackRouter,
  MainRoutes,
  StackLayout,
  screenOptions,
  stackNavigatorListeners,
} from "src/navigation";
import { createFetchedScreen } from "./fetchedScreen";
import { MainTabNavigator } from "./MainTabNavigator";
import { ScreenLayout } from "./ScreenLayout";
import type { ScreenEntry } from "./screenEntry";
import {
  authScreens,
  commonScreens,
  editionScreens,
  identityVerificationScreens,
} from "./screens/mainScreens";
import { modalScreens } from "./screens/modalScreens";

const Stack = createNativeStackNavigator();

const toScreen = (entry: ScreenEntry) => (
  <Stack.Screen
    key={entry.name}
    name={entry.name}
    component={entry.component ?? createFetchedScreen(entry.load)}
    options={entry.options}
    getId={entry.getId}
  />
);

const beforeTabs = [...identityVerificationScreens, ...authScreens, ...commonScreens, ...modalScreens].map(
  toScreen,
);
const afterTabs = editionScreens.map(toScreen);

/** Every full screen and every modal of the app. */
export function MainNavigator() {
  return (
    <Stack.Navigator
      initialRouteName={MainRoutes.LOADING_SCREEN}
      screenOptions={screenOptions}
      screenListeners={stackNavigatorListeners}
      screenLayout={ScreenLayout}
      layout={StackLayout}
      UNSTABLE_router={adaptStackRouter}
    >
      {beforeTabs}
      <Stack.Screen name={MainRoutes.TAB} component={MainTabNavigator} />
      {afterTabs}
    </Stack.Navigator>
  );
}
