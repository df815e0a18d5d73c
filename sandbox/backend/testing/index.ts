/*
 * Assembles the services around one store and one search cluster inside the test process and
 * returns helpers to call them. Requests go straight to the Hono app through its request method,
 * so no port is opened. Signing in is reduced to a cookie that holds a user's externalID, which
 * the replaced identity service looks up in the store. Each call of openMarket creates its own
 * store, cluster and switches.
 */
import { Hono } from "hono";
import { vi } from "vitest";
import { challengeRoutes } from "../../challenge/index.ts";
import { imageRoutes } from "../../images/index.ts";
import { ingestRoutes } from "../../ingest/index.ts";
import { RequestLog } from "../../requests.ts";
import type { Sandbox } from "../../sandbox.ts";
import { createSearchCluster, SearchIndexes } from "../../search/index.ts";
import { siteRoutes } from "../../site/index.ts";
import { createStore, type User } from "../../store/index.ts";
import { createSwitches, switchRoutes } from "../../switches/index.ts";
import { backendRoutes } from "../index.ts";

const ORIGIN = "http://market.test";
/**
 * Must agree with AS_APP below, which findAds sends to the cluster, and with what requireApp
 * expects of the app's own calls.
 */
const CREDENTIALS = { username: "sandbox", password: "sandbox" };

export const AS_APP = { authorization: `Basic ${btoa("sandbox:sandbox")}` };

/** The services in one process, without a network; whoever is named in the cookie is signed in. */
export function openMarket() {
  const store = createStore({ origin: ORIGIN });
  const search = createSearchCluster({ credentials: CREDENTIALS });
  // The token is the externalID itself; a missing, empty or unknown one gives null, which counts
  // as a stranger.
  const readAccessToken = (token: string | undefined) =>
    token && store.users.get(token) ? { userExternalID: token } : null;
  const sandbox: Sandbox = {
    origin: ORIGIN,
    store,
    search,
    switches: createSwitches(),
    requests: new RequestLog(),
    identity: {
      routes: new Hono(),
      readAccessToken,
      readTokenPair: () => null,
      readFirebaseToken: () => null,
      // Takes the value up to the next semicolon, so other cookies may stand around it.
      readSession: (cookie) => readAccessToken(cookie?.match(/kc_access_token=([^;]+)/)?.[1]),
    },
  };
  const app = new Hono();
  // Has to come before the routes, or requests would be answered without passing through the
  // switches.
  app.use("*", sandbox.switches.middleware);
  app.route("/search", search.routes);
  for (const service of [
    switchRoutes,
    backendRoutes,
    challengeRoutes,
    ingestRoutes,
    imageRoutes,
    siteRoutes,
  ]) {
    // Creating the backend also fills the search indexes from the store, so both must exist by
    // now.
    app.route("/", service(sandbox));
  }

  const userCalled = (name: string): User => {
    const user = store.users.find((candidate) => candidate.name === name);
    if (user === undefined) {
      // Fails at once with the name, instead of letting undefined surface later in a test.
      throw new Error(`Nobody is called ${name}`);
    }
    return user;
  };

  /** Sends a request as the user, or as a stranger, and reads the JSON answer. */
  const call = async (
    user: User | null,
    method: string,
    path: string,
    { body, headers = {} }: { body?: unknown; headers?: Record<string, string> } = {},
  ) => {
    const response = await app.request(path, {
      method,
      headers: {
        "content-type": "application/json",
        ...(user ? { cookie: `kc_access_token=${user.externalID}` } : {}),
        ...headers,
      },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    const text = await response.text();
    const isJSON = response.headers.get("content-type")?.includes("json");
    // An empty answer, such as that of a 204, becomes null; text that is not JSON is returned as
    // it came.
    return {
      status: response.status,
      headers: response.headers,
      body: isJSON ? JSON.parse(text) : text || null,
    };
  };

  /** By this the payment page says, when a button is pressed, what it showed. */
  const readShownOrder = async (user: User, order: string): Promise<string> => {
    const headers = { cookie: `kc_access_token=${user.externalID}` };
    const page = await app.request(`/payment-selection/${order}`, { headers });
    // Gives "" when the page has no such field.
    return /name="shown" value="([^"]+)"/.exec(await page.text())?.[1] ?? "";
  };

  /** The ads that the search cluster finds by this condition. */
  const findAds = async (
    condition: object,
  ): Promise<{ externalID: string; category: { slug: string }[] }[]> => {
    // The multi-search format is one JSON object a line, the index first and its query second,
    // with a line break after the last. At most 100 ads come back.
    const lines = [{ index: SearchIndexes.ADS }, { query: { bool: { filter: [condition] } }, size: 100 }];
    const response = await app.request("/search/_msearch", {
      method: "POST",
      headers: { ...AS_APP, "content-type": "application/x-ndjson" },
      body: `${lines.map((line) => JSON.stringify(line)).join("\n")}\n`,
    });
    const { responses } = await response.json();
    return responses[0].hits.hits.map(({ _source }: { _source: unknown }) => _source);
  };

  return { app, call, findAds, readShownOrder, sandbox, store, userCalled };
}

export type Market = ReturnType<typeof openMarket>;

/** Lets what the services do after a while happen now. */
export const wait = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds);
