import type { ParamListBase, RouteProp } from "@react-navigation/native";
import type { NativeStackNavigationOptions } from "@react-navigation/native-stack";
import type { ComponentType } from "react";

/** A route with its screen. */
export interface ScreenEntry {
  name: string;
  /** Fetches the screen's code when its route is first opened. */
  load: () => Promise<{ default: ComponentType }>;
  /** For the few screens that must stand before anything can be fetched. */
  component?: ComponentType;
  options?:
    | NativeStackNavigationOptions
    | ((props: { route: RouteProp<ParamListBase, string> }) => NativeStackNavigationOptions);
  /** Routes of one name with different identities are different screens. */
  getId?: (route: { params: Readonly<object | undefined> }) => string | undefined;
}
