import { Hono } from "hono";
import { applyMiddleware, combineReducers, legacy_createStore, type Reducer } from "redux";
import createSagaMiddleware from "redux-saga";
import { createIdentity } from "sandbox/identity";
import { createStore as createSandboxStore } from "sandbox/store";
import { createSwitches } from "sandbox/switches";
import { Keycloak } from "src/core";
import type { SagaGenerator } from "typed-redux-saga";
import { vi } from "vitest";
import { SESSION_SHELL } from "../constants";
import { sessionReducer } from "../reducer";

interface TestSessionOptions {
  /** Further slices of the store. */
  reducers?: Record<string, Reducer>;
  /** Further entries of the saga context. */
  context?: Record<string, unknown>;
}

interface SentMessage {
  code: string;
}

const data = createSandboxStore({ origin: Keycloak.url });
const samples = new Set(data.users.all());

function forgetNewUsers(): void {
  for (const user of data.users.filter((one) => !samples.has(one))) {
    data.users.remove(user.externalID);
  }
}

/** The session on a real store, with the sandbox's identity server behind `fetch`. */
export function createTestSession({ reducers = {}, context = {} }: TestSessionOptions = {}) {
  forgetNewUsers();
  const switches = createSwitches();
  const identity = createIdentity({ origin: Keycloak.url, store: data, switches });
  const server = new Hono().use("*", switches.middleware).route("/", identity.routes);
  // A line that is cut gives no answer at all.
  server.onError((failure) => {
    throw failure;
  });
  const send = vi.fn(async (url: string, init?: RequestInit) => server.request(url, init));
  vi.stubGlobal("fetch", send);

  const actions: { type: string; [field: string]: unknown }[] = [];
  const recorder: Reducer<null> = (_state, action) => {
    actions.push(action);
    return null;
  };
  const shell = { resetToLogin: vi.fn(), noteStoredLogin: vi.fn() };
  const captchaService = {
    // biome-ignore lint/correctness/useYield: nothing to wait for
    *request(): SagaGenerator<string | null> {
      return null;
    },
  };
  const sagas = createSagaMiddleware({ context: { [SESSION_SHELL]: shell, captchaService, ...context } });
  const store = legacy_createStore(
    combineReducers({ ...reducers, session: sessionReducer, recorder }),
    applyMiddleware(sagas),
  );

  return {
    store,
    shell,
    switches,
    users: data.users,
    send,
    actions,
    captchaService,
    session: () => store.getState().session,
    start: <Args extends unknown[], Result>(saga: (...args: Args) => SagaGenerator<Result>, ...args: Args) =>
      sagas.run(saga, ...args),
    run: <Args extends unknown[], Result>(
      saga: (...args: Args) => SagaGenerator<Result>,
      ...args: Args
    ): Promise<Result> => sagas.run(saga, ...args).toPromise(),
    /** How many requests went to this path. */
    countRequests: (path: string, bodyPart = "") =>
      send.mock.calls.filter(
        ([url, init]) => url.includes(path) && String(init?.body ?? "").includes(bodyPart),
      ).length,
    /** Agrees on a sign-in provider's page, with an account made up for it. Answers the address that this leads to. */
    consent: async (address: string, account: { name: string; email: string }): Promise<string> => {
      const body = new URLSearchParams({ another: "1", ...account });
      const response = await server.request(new URL(address, Keycloak.url), { method: "POST", body });
      return response.headers.get("location") ?? "";
    },
    lastCode: async (to: string): Promise<string> => {
      const response = await server.request(`/sandbox/codes?to=${encodeURIComponent(to)}`);
      const [message] = (await response.json()) as SentMessage[];
      return message?.code ?? "";
    },
  };
}
