import { hydrateResource, hydrateStoreKey, type Resource } from "src/core";
import type { ResourceFetchReason } from "./constants";
import type { CreateResourceAction, FetchResourceAction } from "./types";

export { hydrateResource, hydrateStoreKey };

/** The action types of a resource; the prefix is its key in upper case. */
export function createResourceActions<Prefix extends string>(prefix: Prefix) {
  return Object.freeze({
    FETCH: `${prefix}/FETCH/INIT`,
    START_FETCH: `${prefix}/FETCH/START`,
    SET: `${prefix}/FETCH/SET`,
    APPEND: `${prefix}/FETCH/APPEND`,
    SET_FETCH_ERROR: `${prefix}/FETCH/SET_ERROR`,
    CREATE: `${prefix}/CREATE/INIT`,
    INSERT: `${prefix}/CREATE/INSERT`,
    SET_CREATION_ERROR: `${prefix}/CREATE/SET_ERROR`,
    RESET: `${prefix}/RESET`,
    HYDRATE: `${prefix}/HYDRATE`,
  } as const);
}

export type ResourceActions = { readonly [Member in keyof ReturnType<typeof createResourceActions>]: string };

export function actionsOfResource(key: Resource): ResourceActions {
  return createResourceActions(key.toUpperCase());
}

export function loadResource<Params = unknown>(
  key: Resource,
  reason?: ResourceFetchReason,
  params?: Params,
): FetchResourceAction<Params> {
  return { type: actionsOfResource(key).FETCH, reason, params };
}

export function createResource<Data = unknown>(key: Resource, data: Data): CreateResourceAction<Data> {
  return { type: actionsOfResource(key).CREATE, data };
}

export function resetResource(key: Resource): { type: string } {
  return { type: actionsOfResource(key).RESET };
}
