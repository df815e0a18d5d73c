import { hydrateResource, hydrateStoreKey, type Resource } from "src/core";
import type { ResourceFetchReason } from "./constants";
import type {
  CreateResourceAction,
  FetchResourceAction,
  ResourceCreation,
  ResourceData,
  ResourceParams,
} from "./types";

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

export type ResourceActions<Key extends Resource = Resource> = ReturnType<
  typeof createResourceActions<Uppercase<Key>>
>;

export function actionsOfResource<Key extends Resource>(key: Key): ResourceActions<Key> {
  return createResourceActions(key.toUpperCase() as Uppercase<Key>);
}

export function loadResource<Key extends Resource>(
  key: Key,
  reason?: ResourceFetchReason,
  params?: ResourceParams<Key>,
): FetchResourceAction<ResourceParams<Key>> {
  return { type: actionsOfResource(key).FETCH, reason, params };
}

/** Stores the data as a fetch would that brought them. */
export function setResource<Key extends Resource>(key: Key, data: ResourceData<Key> | null) {
  return { type: actionsOfResource(key).SET, data };
}

export function createResource<Key extends Resource>(
  key: Key,
  data: ResourceCreation<Key>,
): CreateResourceAction<ResourceCreation<Key>> {
  return { type: actionsOfResource(key).CREATE, data };
}

export function resetResource(key: Resource): { type: string } {
  return { type: actionsOfResource(key).RESET };
}
