/*
 * Loads and draws with the app's libraries but none of its screens, so that the app's start can be
 * set against what those libraries cost alone.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { AppRegistry, Text } from "react-native";
import Animated from "react-native-reanimated";
import { SafeAreaProvider } from "react-native-safe-area-context";

/** One screen with one word, drawn with what every screen of the app is drawn with. */

const Stack = createNativeStackNavigator();

/**
 * The start clock waits for an element with the heading role, so the text has to keep it.
 */
const Screen = () => (
  <Animated.View>
    <Text role="heading">Empty</Text>
  </Animated.View>
);

const Page = () => (
  <SafeAreaProvider>
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="empty" component={Screen} />
      </Stack.Navigator>
    </NavigationContainer>
  </SafeAreaProvider>
);

AppRegistry.registerComponent("empty", () => Page);
AppRegistry.runApplication("empty", { rootTag: document.getElementById("root") });
