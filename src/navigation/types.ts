import type { NavigationAction, NavigationState } from "@react-navigation/native";
import type {
  ChatInboxRoutes,
  FavoritesAndSavedSearchesRoutes,
  MainRoutes,
  MainTabRoutes,
  ModalRoutes,
  OrdersRoutes,
  PhotoAndVideosRoutes,
  ProToolAgentDetailsRoutes,
  ProtoolRoutes,
  SellingOrdersRoutes,
} from "./constants";

type NamesOf<Group> = Group extends unknown ? Group[keyof Group] : never;

export type RouteName = NamesOf<
  | typeof MainRoutes
  | typeof MainTabRoutes
  | typeof ModalRoutes
  | typeof ProtoolRoutes
  | typeof ChatInboxRoutes
  | typeof FavoritesAndSavedSearchesRoutes
  | typeof ProToolAgentDetailsRoutes
  | typeof PhotoAndVideosRoutes
  | typeof OrdersRoutes
  | typeof SellingOrdersRoutes
>;

/**
 * The parameters of each route that takes any. A feature adds its routes in its own `types.ts`:
 *
 *     declare module "src/navigation/types" {
 *       interface Routes { [MainRoutes.SELLER_PROFILE]: { externalID: string } }
 *     }
 */
export interface Routes {
  [MainRoutes.TAB]: { screen?: NamesOf<typeof MainTabRoutes>; params?: object };
}

export type ParamsOf<Name extends RouteName> = Name extends keyof Routes ? Routes[Name] : object;

/** A route's parameters as the last arguments of a call; they may be left out where none is required. */
export type ParamsArgument<Name extends RouteName, Rest extends unknown[] = []> =
  Record<never, never> extends ParamsOf<Name>
    ? [params?: ParamsOf<Name>, ...rest: Partial<Rest>]
    : [params: ParamsOf<Name>, ...rest: Partial<Rest>];

/** Some route with the parameters that fit it. */
export type RouteTarget<Name extends RouteName = RouteName> = Name extends unknown
  ? Record<never, never> extends ParamsOf<Name>
    ? { name: Name; params?: ParamsOf<Name> }
    : { name: Name; params: ParamsOf<Name> }
  : never;

/** Parameters of whichever route, for code that only hands them on. */
export type RouteParams = object;

/** Builds an action from the state of the root stack. */
export type ActionBuilder = (state: NavigationState) => NavigationAction;
