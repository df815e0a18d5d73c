import { dropHeldSearch } from "src/filters/state";
import { beginFetch, type FilterCollection, failFetch, setContent } from "src/search/engine";
import { put, type SagaGenerator } from "typed-redux-saga";

/** Tells whether the search that it was made for still owns the list. Nothing of an older one may be stored. */
export type IsCurrent = () => boolean;

let searchCount = 0;

export function followCurrentSearch(): IsCurrent {
  const number = searchCount;
  return () => number === searchCount;
}

type Settled = FilterCollection | undefined;

let settled: Promise<Settled> = Promise.resolve(undefined);
let endWaiting: (filters: Settled) => void = () => undefined;

/** What the current search looks for once its category and place are found; nothing when that failed or another began. */
export const awaitSettledSearch = (): Promise<Settled> => settled;

export function settleSearch(filters?: FilterCollection): void {
  endWaiting(filters);
  settled = Promise.resolve(filters);
}

/** Empties the list for a new search; it loads until the search appends its first page. */
export function* beginSearch(): SagaGenerator<IsCurrent> {
  searchCount += 1;
  settleSearch();
  settled = new Promise((resolve) => {
    endWaiting = resolve;
  });
  dropHeldSearch();
  yield* put(setContent(null));
  yield* put(beginFetch());
  return followCurrentSearch();
}

export function* endLoading(isCurrent: IsCurrent): SagaGenerator<void> {
  if (isCurrent()) {
    settleSearch();
    yield* put(failFetch());
  }
}

/** Whatever the work throws, the list does not load for ever. */
export function* endingLoadingOnFailure(
  isCurrent: IsCurrent,
  work: SagaGenerator<void>,
): SagaGenerator<void> {
  try {
    yield* work;
  } catch (error) {
    yield* endLoading(isCurrent);
    throw error;
  }
}
