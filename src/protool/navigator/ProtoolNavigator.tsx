import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { ProtoolRoutes, StackLayout, screenOptions, stackNavigatorListeners } from "src/navigation";
import DashboardScreen from "../screens/DashboardScreen";
import LeadsScreen from "../screens/LeadsScreen";
import MyAdsScreen from "../screens/MyAdsScreen";

const Stack = createNativeStackNavigator();

/** The sections of the business tool, within its tab. */
export default function ProtoolNavigator() {
  return (
    <Stack.Navigator
      initialRouteName={ProtoolRoutes.DASHBOARD}
      screenOptions={screenOptions}
      screenListeners={stackNavigatorListeners}
      layout={StackLayout}
    >
      <Stack.Screen name={ProtoolRoutes.DASHBOARD} component={DashboardScreen} />
      <Stack.Screen name={ProtoolRoutes.ADS} component={MyAdsScreen} />
      <Stack.Screen name={ProtoolRoutes.LEADS} component={LeadsScreen} />
    </Stack.Navigator>
  );
}
