import { computeIndexName, i18n, SEARCH_INSTANCE } from "src/core";
import { KnownSearchBackendName, setActiveBackend, setBackendOptions, setIndex } from "src/search/engine";
import { put, type SagaGenerator } from "typed-redux-saga";

const REQUIRED = [
  ["elasticSearchURL", "Missing elastic search URL"],
  ["adsIndex", "Missing ads index name"],
  ["locationsIndex", "Missing locations index name"],
] as const;

export function* initializeSearchSaga(): SagaGenerator<void> {
  for (const [setting, message] of REQUIRED) {
    if (!SEARCH_INSTANCE[setting]) {
      throw new Error(message);
    }
  }
  const { elasticSearchURL, elasticSearchCredentials } = SEARCH_INSTANCE;
  yield* put(setIndex(computeIndexName(i18n.language).ads));
  yield* put(setActiveBackend(KnownSearchBackendName.ELASTIC));
  yield* put(
    setBackendOptions({ elastic: { url: elasticSearchURL, credentials: elasticSearchCredentials } }),
  );
}
