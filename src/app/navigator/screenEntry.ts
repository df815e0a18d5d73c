import type { ParamListBase, RouteProp } from "@react-navigation/native";
import type { NativeStackNavigationOptions } from "@react-navigation/native-stack";
import type { ComponentType } from "react";

/** A route with its screen. */
interface RouteEntry {
  name: string;
  options?:
    | NativeStackNavigationOptions
    | ((props: { route: RouteProp<ParamListBase, string> }) => NativeStackNavigationOptions);
  /** Routes of one name with different identities are different screens. */
  getId?: (route: { params: Readonly<object | undefined> }) => string | undefined;
}

export type LoadScreen = () => Promise<{ default: ComponentType }>;

/** Fetches the screen's code when its route is first opened. */
interface LoadedScreen extends RouteEntry {
  load: LoadScreen;
  component?: undefined;
}

/** Stands before anything can be fetched. */
interface ScreenAtHand extends RouteEntry {
  component: ComponentType;
}

export type ScreenEntry = LoadedScreen | ScreenAtHand;
