import { actionsOfResource, type ResourceData, setResource } from "src/api";
import { type Resource, select } from "src/core";
import { put, type SagaGenerator } from "typed-redux-saga";

/** Ends the wait for something that belongs to an agency: it is empty, unless the agency only failed to load. */
export function* settleWithoutAgency<Key extends Resource>(
  key: Key,
  empty: ResourceData<Key> | null = null,
): SagaGenerator<void> {
  const error = yield* select((state) => state.userAgencies.fetch.error);
  yield* put(error ? { type: actionsOfResource(key).SET_FETCH_ERROR, error } : setResource(key, empty));
}
