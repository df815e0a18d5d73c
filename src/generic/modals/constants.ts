import type { NativeStackNavigationOptions } from "@react-navigation/native-stack";
import { createContext } from "react";
import { system } from "src/platform/system";

/** The screen beneath stays mounted and visible. */
const overCurrentScreen = { presentation: "containedTransparentModal", headerShown: false } as const;

export const bottomScreenModalOptions: NativeStackNavigationOptions = {
  ...overCurrentScreen,
  animation: system.isIOS ? "slide_from_bottom" : "fade",
};

export const centeredScreenModalOptions: NativeStackNavigationOptions = {
  ...overCurrentScreen,
  animation: "none",
};

export const fullScreenModalOptions: NativeStackNavigationOptions = {
  headerShown: false,
  animation: system.isIOS ? "slide_from_bottom" : "fade_from_bottom",
};

/** How the surrounding route arrives. In a browser the modal containers draw it, as nothing else does. */
export const TransitionContext = createContext<string | undefined>("none");
