import { type ParamListBase, useRoute } from "@react-navigation/native";
import { EMPTY_OBJECT } from "src/core";
import type { Routes } from "../types";

declare global {
  namespace ReactNavigation {
    /** The library's own objects open any route; the app's are held to `Routes`. */
    interface RootParamList extends ParamListBase {}
  }
}

/** What the screen was opened with. It names the routes that show it, which give the parameters their type. */
export const useRouteParams = <Name extends keyof Routes>(..._routes: [Name, ...Name[]]): Routes[Name] =>
  (useRoute().params ?? EMPTY_OBJECT) as Routes[Name];
