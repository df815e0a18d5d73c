import type { ParamListBase, RouteProp } from "@react-navigation/native";
import type { NativeStackNavigationOptions } from "@react-navigation/native-stack";
import type { ComponentType } from "react";

type Params = { params?: Readonly<Record<string, unknown>> };

/** A route with the code of its screen, loaded when the route is first opened. */
export interface ScreenEntry {
  name: string;
  load: () => Promise<{ default: ComponentType }>;
  options?:
    | NativeStackNavigationOptions
    | ((props: { route: RouteProp<ParamListBase, string> }) => NativeStackNavigationOptions);
  /** Routes of one name with different identities are different screens. */
  getId?: (route: Params) => string | undefined;
}
