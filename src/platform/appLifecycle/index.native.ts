import { reloadAppAsync } from "expo";
import * as SplashScreen from "expo-splash-screen";
import { AppState } from "react-native";
import type { AppLifecycle, AppStateValue } from "./types.ts";

export type * from "./types.ts";

const known: Record<string, AppStateValue> = {
  active: "active",
  background: "background",
  inactive: "inactive",
};
const toValue = (state: string): AppStateValue => known[state] ?? "unknown";

SplashScreen.preventAutoHideAsync();

export const appLifecycle: AppLifecycle = {
  currentState: () => toValue(AppState.currentState),
  onStateChange(listener) {
    const subscription = AppState.addEventListener("change", (state) => listener(toValue(state)));
    return () => subscription.remove();
  },
  restart() {
    void reloadAppAsync();
  },
  hideSplash({ fade = false } = {}) {
    SplashScreen.setOptions({ fade });
    SplashScreen.hide();
  },
};
