import {
  applyMiddleware,
  combineReducers,
  legacy_createStore,
  type Reducer,
  type UnknownAction,
} from "redux";
import createSagaMiddleware, { type Saga } from "redux-saga";
import { Resource } from "src/core";
import { vi } from "vitest";
import { createAPIClients } from "../clients";
import { API_SHELL, type ApiShell } from "../shell";

type Answer = Response | Error | Promise<Response | Error>;
export interface SentRequest {
  method: string;
  url: URL;
  headers: Headers;
  body: unknown;
}

export const json = (data: unknown, init?: ResponseInit): Response =>
  Response.json(data, { headers: { "content-type": "application/json" }, ...init });

/** Stands in for the network below the app's own HTTP client and keeps what was sent. */
export function fakeNetwork(answer: (request: SentRequest) => Answer): SentRequest[] {
  const sent: SentRequest[] = [];
  vi.stubGlobal("fetch", async (address: string, init: RequestInit = {}) => {
    const request = {
      method: init.method ?? "GET",
      url: new URL(address),
      headers: new Headers(init.headers),
      body: typeof init.body === "string" ? JSON.parse(init.body) : init.body,
    };
    sent.push(request);
    const aborted = new Promise<never>((_, reject) => {
      init.signal?.addEventListener("abort", () => reject(new DOMException("Aborted", "AbortError")));
    });
    const reply = await Promise.race([answer(request), aborted]);
    if (reply instanceof Error) {
      throw reply;
    }
    return reply;
  });
  return sent;
}

export const networkIsDown = () => new TypeError("fetch failed");

/** A promise that the test settles when it wants to. */
export function deferred<Value>() {
  let resolve: (value: Value) => void = () => {};
  const promise = new Promise<Value>((settle) => {
    resolve = settle;
  });
  return { promise, resolve };
}

interface TestStoreOptions {
  reducers: Record<string, Reducer>;
  sagas?: readonly Saga[];
  shell?: Partial<ApiShell>;
  /** What sagas of higher features find in theirs. */
  context?: Record<string, unknown>;
}

const nobody: Reducer = (state = { userProfile: null }) => state;

const fetchTypes: ReadonlySet<string> = new Set(
  Object.values(Resource).map((key) => `${key.toUpperCase()}/FETCH/INIT`),
);

/** A store with the app's clients behind its sagas; keeps every action it was given. */
export function createTestStore({ reducers, sagas = [], shell = {}, context = {} }: TestStoreOptions) {
  const actions: UnknownAction[] = [];
  const sagaMiddleware = createSagaMiddleware({
    context: {
      ...createAPIClients(),
      [API_SHELL]: {
        *refreshAccessToken() {},
        navigate: vi.fn(),
        closeCaptcha: vi.fn(),
        getCurrentRoute: () => "explore",
        showToast: vi.fn(),
        ...shell,
      } satisfies ApiShell,
      ...context,
    },
  });
  const store = legacy_createStore(
    combineReducers({ session: nobody, ...reducers } as Record<string, Reducer>),
    applyMiddleware(
      () => (next) => (action) => {
        actions.push(action as UnknownAction);
        return next(action);
      },
      sagaMiddleware,
      () => (next) => (action) => (fetchTypes.has((action as UnknownAction).type) ? action : next(action)),
    ),
  );
  const tasks = sagas.map((saga) => sagaMiddleware.run(saga));
  return { store, actions, run: sagaMiddleware.run, stop: () => tasks.forEach((task) => void task.cancel()) };
}
