import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { useSelector } from "src/core";
import {
  adaptStackRouter,
  ProtoolRoutes,
  StackLayout,
  screenOptions,
  stackNavigatorListeners,
} from "src/navigation";
import { selectIsUserProAdmin } from "src/session";
import AgentsScreen from "../screens/AgentsScreen";
import CreditInfoScreen from "../screens/CreditInfoScreen";
import DashboardScreen from "../screens/DashboardScreen";
import LeadsScreen from "../screens/LeadsScreen";
import MyAdsScreen from "../screens/MyAdsScreen";
import PackagesScreen from "../screens/PackageScreen";

const Stack = createNativeStackNavigator();

/** The sections of the business tool, within its tab. */
export default function ProtoolNavigator() {
  const isAdmin = useSelector(selectIsUserProAdmin);
  return (
    <Stack.Navigator
      initialRouteName={ProtoolRoutes.DASHBOARD}
      screenOptions={screenOptions}
      screenListeners={stackNavigatorListeners}
      layout={StackLayout}
      UNSTABLE_router={adaptStackRouter}
    >
      <Stack.Screen name={ProtoolRoutes.DASHBOARD} component={DashboardScreen} />
      <Stack.Screen name={ProtoolRoutes.ADS} component={MyAdsScreen} />
      <Stack.Screen name={ProtoolRoutes.LEADS} component={LeadsScreen} />
      <Stack.Screen name={ProtoolRoutes.PACKAGES} component={PackagesScreen} />
      {/* For anybody else a link to the agents ends on the dashboard. */}
      {isAdmin && <Stack.Screen name={ProtoolRoutes.AGENTS} component={AgentsScreen} />}
      <Stack.Screen name={ProtoolRoutes.CREDITS} component={CreditInfoScreen} />
    </Stack.Navigator>
  );
}
