import { createLocalStorageFetchResourceSaga } from "src/api";
import { Resource, Storage, StorageKeys, select, watchLatest } from "src/core";
import { call, type SagaGenerator } from "typed-redux-saga";
import type { AppendPreferencesAction } from "./actions";
import { UserPreferencesActions } from "./reducer";
import { selectUserPreferences } from "./selectors";

const fetchUserPreferences = createLocalStorageFetchResourceSaga(
  Resource.USER_PREFERENCES,
  UserPreferencesActions,
);

/** The store already shows the change; this keeps it for the next start. */
function* saveFontSizeModifier({ data }: AppendPreferencesAction): SagaGenerator<void> {
  if (data) {
    const preferences = yield* select(selectUserPreferences);
    yield* call(Storage.storeData, StorageKeys.USER_PREFERENCES, { ...preferences, ...data });
  }
}

export function* userPreferencesSaga(): SagaGenerator<void> {
  yield* watchLatest(UserPreferencesActions.FETCH, fetchUserPreferences);
  yield* watchLatest(UserPreferencesActions.APPEND, saveFontSizeModifier);
}
