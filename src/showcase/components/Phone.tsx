import {
  createNavigationContainerRef,
  NavigationContainer,
  NavigationIndependentTree,
} from "@react-navigation/native";
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from "@react-navigation/native-stack";
import { type ComponentType, type ReactElement, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { TransitionContext } from "src/generic/modals/constants";
import { useTheme } from "src/kit";
import { useNavigationTheme } from "src/navigation";
import { backButton } from "src/platform/backButton";

const Stack = createNativeStackNavigator();

const layout = ({ children, options }: { children: ReactElement; options: NativeStackNavigationOptions }) => (
  <TransitionContext value={options.animation}>{children}</TransitionContext>
);

export interface PhoneScreen {
  component: ComponentType;
  options?: NativeStackNavigationOptions;
}

interface PhoneProps {
  /** The first one is open at the start. */
  screens: Readonly<Record<string, PhoneScreen>>;
  height?: number;
}

/** A small app with screens of its own, for samples that open and leave screens. */
export function Phone({ screens, height = 560 }: PhoneProps) {
  const theme = useTheme();
  const [navigation] = useState(createNavigationContainerRef);
  useEffect(
    () =>
      backButton.onUnhandledPress(() => {
        const canGoBack = navigation.isReady() && navigation.canGoBack();
        if (canGoBack) {
          navigation.goBack();
        }
        return canGoBack;
      }),
    [navigation],
  );
  return (
    <View style={[styles.phone, { height, borderColor: theme["border-basic-color-4"] }]}>
      <NavigationIndependentTree>
        <NavigationContainer ref={navigation} theme={useNavigationTheme()} documentTitle={{ enabled: false }}>
          <Stack.Navigator screenOptions={{ headerShown: false }} screenLayout={layout}>
            {Object.entries(screens).map(([name, { component, options }]) => (
              <Stack.Screen key={name} name={name} component={component} options={options} />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </NavigationIndependentTree>
    </View>
  );
}

const styles = StyleSheet.create({
  phone: { marginHorizontal: -16, borderTopWidth: 1, borderBottomWidth: 1, overflow: "hidden" },
});
