import type { SagaGenerator } from "typed-redux-saga";
import type { ParamsOf, RouteName, RouteParams } from "../types";

export interface RouteHistoryEntry {
  key: string;
  name: string;
}

/** The routes a person went through, oldest first. */
export type RouteHistory = readonly RouteHistoryEntry[];

/** A route that has gained focus. */
export interface FocusedRoute extends RouteHistoryEntry {
  params?: Readonly<object>;
}

type Answer = boolean | undefined;

interface RouteLoaderOptions<Params = RouteParams> {
  /** Waits for the end of the transition into the screen. */
  runAfterInteraction?: boolean;
  /** Whether it also runs when the person comes back to the route. */
  runOnBackAction?: boolean | ((history: RouteHistory, params: Params) => Answer | SagaGenerator<Answer>);
}

/** Loads what a screen needs. The history does not hold the route that is being entered for the first time. */
type RouteWorker<Params = RouteParams> = (params: Params, history: RouteHistory) => unknown;

export interface RouteLoader<Params = RouteParams> {
  worker: RouteWorker<Params>;
  options?: RouteLoaderOptions<Params>;
}

/** A route with loaders that take its parameters. */
export type RouteLoaderEntry<Name extends RouteName = RouteName> = Name extends unknown
  ?
      | { route: Name; loader: RouteWorker<ParamsOf<Name>>; options?: RouteLoaderOptions<ParamsOf<Name>> }
      | { route: Name; loaders: readonly RouteLoader<ParamsOf<Name>>[] }
  : never;
