import type { ComponentType } from "react";
import type { Reducer } from "redux";
import {
  actionsOfResource,
  createHydrateResourceSaga,
  createKordaFetchResourceSaga,
  createLocalStorageFetchResourceSaga,
  createResourceReducer,
} from "src/api";
import { persistentPreloadedResource, Resource, watchLatest } from "src/core";
import { pendingScreens } from "./navigator/pendingScreens";
import type { ScreenEntry } from "./navigator/screenEntry";

/**
 * Stand-ins for what is not built yet, so that the app runs from the first day. Each names the feature folder that will
 * bring the real thing; `npm run pending` lists them.
 */

const resourceKeys: ReadonlySet<string> = new Set(Object.values(Resource));

export function pendingState(_feature: string, key: string): Reducer {
  if (resourceKeys.has(key)) {
    return createResourceReducer(key as Resource).reducer as Reducer;
  }
  return (state = null) => state;
}

export function pendingSaga(_feature: string, _name: string) {
  return function* endAtOnce() {};
}

/** The start waits for this resource, so it is loaded as it comes, without its feature's own shape. */
export function pendingPreload(_feature: string, _name: string, key: Resource) {
  const actions = actionsOfResource(key);
  const isPersistent = persistentPreloadedResource.some((persistent) => persistent === key);
  const fetchSaga = isPersistent
    ? createKordaFetchResourceSaga(key, actions, { persist: true })
    : createLocalStorageFetchResourceSaga(key, actions);
  const hydrateSaga = createHydrateResourceSaga(key, actions);
  return function* loadPreload() {
    yield* watchLatest(actions.FETCH, fetchSaga);
    yield* watchLatest(actions.HYDRATE, hydrateSaga);
  };
}

export function pendingScreen(_feature: string, name: string, options?: ScreenEntry["options"]): ScreenEntry {
  pendingScreens.add(name);
  return {
    name,
    options,
    load: () =>
      import("./navigator/PendingScreen").then((module) => ({
        default: module.PendingScreen as ComponentType,
      })),
  };
}

/** A start-up step whose feature is missing: it is done at once and answers nothing. */
export function pendingStep(_feature: string, _name: string) {
  return (..._args: unknown[]): undefined => undefined;
}

/** The loader of a route whose feature is missing loads nothing. */
export function pendingLoader(_feature: string, _name: string) {
  return function* loadNothing() {};
}
