import { ErrorTracker, getI18n, select } from "src/core";
import { selectActiveSearchBackend } from "src/search/engine";
import { call, getContext, type SagaGenerator, setContext } from "typed-redux-saga";
import { TolvikAPI } from "../challenge/TolvikAPI";
import { PlaudoAPI } from "../ingest";
import { KordaAPI } from "../korda";
import { API_SHELL, type ApiShell } from "../shell";
import { API } from "./constants";
import { ElasticSearchAPI } from "./ElasticSearchAPI";
import { LocalStorageAPI } from "./LocalStorageAPI";

interface APIClients {
  [API.KORDA]: KordaAPI;
  [API.PLAUDO]: PlaudoAPI;
  [API.LOCAL_STORAGE]: LocalStorageAPI;
  [API.ELASTIC_SEARCH]: ElasticSearchAPI;
  [API.TOLVIK]: TolvikAPI;
}

/** One client for each name, for the store's saga context. */
export function createAPIClients(): APIClients {
  return {
    [API.KORDA]: new KordaAPI(),
    [API.PLAUDO]: new PlaudoAPI(),
    [API.LOCAL_STORAGE]: new LocalStorageAPI(),
    [API.ELASTIC_SEARCH]: new ElasticSearchAPI(),
    [API.TOLVIK]: new TolvikAPI(),
  };
}

function* findClient<Name extends API>(name: Name): SagaGenerator<APIClients[Name]> {
  const client = yield* getContext<APIClients[Name] | undefined>(name);
  if (client) {
    return client;
  }
  ErrorTracker.captureException(new Error(`There is no instance for ${name}`));
  const created = createAPIClients()[name];
  yield* setContext({ [name]: created });
  return created;
}

/** The client of that name, in the active language and with what it needs to send requests. */
export function* selectAPI<Name extends API>(name: Name): SagaGenerator<APIClients[Name]> {
  const client = yield* findClient(name);
  if (client instanceof KordaAPI || client instanceof LocalStorageAPI || client instanceof ElasticSearchAPI) {
    client.setLanguage(getI18n().language);
  }
  if (client instanceof ElasticSearchAPI) {
    client.setBackend(yield* select(selectActiveSearchBackend));
  }
  if (client instanceof KordaAPI) {
    const { refreshAccessToken } = yield* getContext<ApiShell>(API_SHELL);
    yield* call(refreshAccessToken);
  }
  return client;
}
