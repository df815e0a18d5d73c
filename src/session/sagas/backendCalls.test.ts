import { startSandbox } from "sandbox/server";
import { API, selectAPI } from "src/api";
import { createTestStore } from "src/api/testing";
import { Keycloak, KORDA_API } from "src/core";
import { all, call } from "typed-redux-saga";
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { SESSION_SHELL } from "../constants";
import { sessionReducer } from "../reducer";
import { device } from "../testing/device";
import * as sagas from ".";

vi.mock("src/platform/cookies", async () => (await import("../testing/device")).cookieModule);
vi.mock("src/platform/secureStore", async () => (await import("../testing/device")).secureStoreModule);
vi.mock("src/platform/storage", async () => (await import("../testing/device")).storageModule);

const { origin, requests, switches, close } = await startSandbox();
const send = globalThis.fetch;

beforeAll(() => {
  KORDA_API.url = origin;
  Keycloak.url = origin;
  vi.useFakeTimers({ toFake: ["Date", "performance"] });
  vi.stubGlobal("fetch", (url: string, init: RequestInit = {}) => {
    const cookie = [...device.cookies].map(([name, { value }]) => `${name}=${value}`).join("; ");
    return send(url, { ...init, headers: { ...(init.headers as object), cookie } });
  });
});

afterAll(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  return close();
});

test("50 requests to the backend after the token ran out cause one refresh, and all succeed", async () => {
  switches.set("accessTokenLife", 5);
  switches.set("rotateRefreshTokens", true);
  const { run } = createTestStore({
    reducers: { session: sessionReducer },
    shell: { refreshAccessToken: sagas.refreshAccessToken },
    context: { [SESSION_SHELL]: { noteStoredLogin() {} } },
  });
  const email = "rana.khoury@example.com";
  const request = { authMethod: "email_password", email, password: "Vendoro-1234" } as const;
  const session = await run(sagas.login, request).toPromise();
  const userExternalID: string = session.userProfile.external_id;

  vi.advanceTimersByTime(6000);
  requests.clear();
  const askForRoles = function* () {
    const backend = yield* selectAPI(API.KORDA);
    return yield* call([backend, backend.userRoles], { userExternalID });
  };
  const answers = await run(function* () {
    return yield* all(Array.from({ length: 50 }, () => call(askForRoles)));
  }).toPromise();

  expect(answers).toEqual(Array(50).fill(["allows_delivery"]));
  expect(requests.list("/roles/").every(({ status }) => status === 200)).toBe(true);
  expect(requests.list("/token")).toHaveLength(1);
});
