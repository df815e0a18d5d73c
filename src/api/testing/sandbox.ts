import { type RunningSandbox, startSandbox } from "sandbox/server";
import { i18n, Keycloak, KORDA_API, PLAUDO_API, type Resource, SEARCH_INSTANCE, TOLVIK_API } from "src/core";
import { KeycloakClient } from "src/session";
import { vi } from "vitest";
import { API } from "../clients";
import {
  createFetchResourceSaga,
  createResourceReducer,
  type FetchOptions,
  selectResourceState,
} from "../resource";
import { createTestStore } from ".";

const PASSWORD = "Vendoro-1234";

/** The sandbox marketplace behind the app's clients, and the cookies that phones and browsers would send. */
export async function connectToSandbox() {
  const sandbox: RunningSandbox = await startSandbox();
  const { origin } = sandbox;
  for (const service of [KORDA_API, Keycloak, PLAUDO_API, TOLVIK_API]) {
    service.url = origin;
  }
  KORDA_API.thumbnailsURL = origin;
  SEARCH_INSTANCE.elasticSearchURL = `${origin}/search`;

  let cookie = "";
  const sessions = new Map<string, string>();
  const send = globalThis.fetch;
  vi.stubGlobal("fetch", (url: string, init: RequestInit = {}) =>
    send(url, { ...init, headers: { ...(init.headers as Record<string, string>), cookie } }),
  );

  const userOf = (name: string) => {
    const user = sandbox.store.users.find((one) => one.name === name);
    if (!user?.email) {
      throw new Error(`${name} has no account`);
    }
    return { ...user, email: user.email };
  };

  return {
    sandbox,
    userOf,
    /** Everything after this is sent by that person. */
    async signIn(name: string | null): Promise<void> {
      cookie = sessions.get(name ?? "") ?? "";
      if (name && !cookie) {
        const { accessToken } = await new KeycloakClient(Keycloak).emailPasswordGrant(
          userOf(name).email,
          PASSWORD,
        );
        cookie = `kc_access_token=${accessToken}`;
        sessions.set(name, cookie);
      }
    },
    /** What the store holds after a fetch in that language. */
    async load(
      language: string,
      key: Resource,
      params: unknown,
      transformer?: FetchOptions<never>["transformer"],
    ): Promise<unknown> {
      i18n.language = language;
      const { reducer, actions } = createResourceReducer(key);
      const { run, store } = createTestStore({ reducers: { [key]: reducer } });
      const fetch = createFetchResourceSaga(key, actions, API.KORDA, { transformer });
      await run(fetch, { type: actions.FETCH, reason: "USER_REFRESH", params }).toPromise();
      const slice = selectResourceState(key)(store.getState());
      if (slice?.fetch.error) {
        throw slice.fetch.error;
      }
      return slice?.data;
    },
  };
}
