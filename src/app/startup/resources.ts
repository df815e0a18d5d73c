import {
  actionsOfResource,
  firstLoad,
  hydrateResource,
  loadResource,
  ResourceActionStatus,
  ResourceFetchReason,
  selectIsLoadingResource,
  selectRequiredTolvikAuthScheme,
  selectResourceState,
  showStoredCopy,
  TolvikActions,
} from "src/api";
import {
  AppError,
  AppErrorName,
  nonPersistentPreloadedResource,
  persistentPreloadedResource,
  preloadedResources,
  Resource,
  select,
  TolvikAuthScheme,
  TolvikChallengeError,
} from "src/core";
import { all, call, delay, put, race, type SagaGenerator, take } from "typed-redux-saga";

const LIMIT = 60_000;

/** The first screen will be the captcha or the login, so the start need not wait for an answer. */
const isLeftToAScreen = (scheme?: TolvikAuthScheme | null) =>
  scheme === TolvikAuthScheme.CAPTCHA || scheme === TolvikAuthScheme.LOGIN;

function* waitForChallenge(): SagaGenerator<"screen" | "solved"> {
  // Another resource may have met the same challenge before.
  if (isLeftToAScreen(yield* select(selectRequiredTolvikAuthScheme))) {
    return "screen";
  }
  while (true) {
    const action: { type: string; requiredAuthSchemes?: readonly TolvikAuthScheme[] | null } = yield* take([
      TolvikActions.SET_REQUIRED_AUTH_SCHEMES,
      TolvikActions.CAPTCHA_COMPLETED,
    ]);
    if (!action.requiredAuthSchemes) {
      return "solved";
    }
    if (isLeftToAScreen(action.requiredAuthSchemes[0])) {
      return "screen";
    }
  }
}

/**
 * Waits for the resource's next result; a challenge on the way is followed until it is met or left to a screen. A session that
 * turns out to have ended resets what was being loaded for it, so that is asked for again.
 */
export function* waitForResult(key: Resource, failure?: unknown): SagaGenerator<boolean> {
  const { SET, SET_FETCH_ERROR, RESET } = actionsOfResource(key);
  let error = failure;
  while (true) {
    if (error instanceof TolvikChallengeError && (yield* waitForChallenge()) === "screen") {
      return true;
    }
    const action: { type: string; error?: unknown } = yield* take([SET, SET_FETCH_ERROR, RESET]);
    if (action.type === SET) {
      return true;
    }
    if (action.type === RESET) {
      yield* put(loadResource(key, ResourceFetchReason.FULL_FOREGROUND_REFRESH));
      error = undefined;
      continue;
    }
    if (!(action.error instanceof TolvikChallengeError)) {
      return false;
    }
    error = action.error;
  }
}

/** Answers whether the resource is usable for the start. */
export function* waitForResourceToLoad(key: Resource): SagaGenerator<boolean> {
  if (yield* select(selectIsLoadingResource(key, firstLoad))) {
    return yield* waitForResult(key);
  }
  const slice = yield* select(selectResourceState(key));
  return slice?.fetch.status !== ResourceActionStatus.FAILED;
}

/** Whatever becomes of the start, what an earlier run left on the device stands in the store, such as the size of letters. */
export function* showStoredCopies(): SagaGenerator<void> {
  for (const key of nonPersistentPreloadedResource) {
    yield* put(loadResource(key, ResourceFetchReason.FULL_FOREGROUND_REFRESH));
  }
  yield* all(persistentPreloadedResource.map((key) => call(showStoredCopy, key)));
}

/** What there is nothing to show without. */
const neededResources: readonly Resource[] = [
  Resource.CATEGORIES,
  Resource.CATEGORY_FIELDS,
  ...nonPersistentPreloadedResource,
];

/** Milliseconds that the start gives to places and rates. */
const PATIENCE_WITH_EXTRAS = 10_000;

function* waitForNeeded(): SagaGenerator<void> {
  const { loaded } = yield* race({
    loaded: all(neededResources.map((key) => waitForResourceToLoad(key))),
    timeout: delay(LIMIT),
  });
  if (!loaded) {
    throw new AppError("Resources failed to load", { name: AppErrorName.RESOURCE_TIMEOUT });
  }
  if (loaded.includes(false)) {
    const failed = neededResources.filter((_key, position) => !loaded[position]);
    throw new AppError("Resource failed to load", {
      name: AppErrorName.RESOURCE_TIMEOUT,
      extra: { resources: failed },
    });
  }
}

/** Loads stored copies at once, and what has none from the network. Whoever browses can do without places and rates. */
export function* initializeResourcesSaga(): SagaGenerator<void> {
  for (const key of persistentPreloadedResource) {
    yield* put(hydrateResource(key));
  }
  const extras = preloadedResources.filter((key) => !neededResources.includes(key));
  yield* all([
    call(waitForNeeded),
    race([all(extras.map((key) => waitForResourceToLoad(key))), delay(PATIENCE_WITH_EXTRAS)]),
  ]);
}
