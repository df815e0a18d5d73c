import { type ParamListBase, useRoute } from "@react-navigation/native";

declare global {
  namespace ReactNavigation {
    /** Lets navigation objects open any route. What a route takes is said by its screen. */
    interface RootParamList extends ParamListBase {}
  }
}

/** What the screen was opened with. Links may leave out any of it. */
export const useRouteParams = <Params extends object>(): Params => (useRoute().params ?? {}) as Params;
