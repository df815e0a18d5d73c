import type { SagaGenerator } from "typed-redux-saga";
import type { RouteParams } from "../service";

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

export interface RouteLoaderOptions {
  /** Waits for the end of the transition into the screen. */
  runAfterInteraction?: boolean;
  /** Whether it also runs when the person comes back to the route. */
  runOnBackAction?:
    | boolean
    | ((history: RouteHistory, params: RouteParams | undefined) => Answer | SagaGenerator<Answer>);
}

/** Loads what a screen needs. The history does not hold the route that is being entered for the first time. */
export type RouteWorker = (params: RouteParams | undefined, history: RouteHistory) => unknown;

export interface RouteLoader {
  worker: RouteWorker;
  options?: RouteLoaderOptions;
}

export type RouteLoaderEntry =
  | { route: string; loader: RouteWorker; options?: RouteLoaderOptions }
  | { route: string; loaders: readonly RouteLoader[] };
