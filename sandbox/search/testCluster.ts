import type { AddressInfo } from "node:net";
import { serve } from "@hono/node-server";
import {
  createKnownSearchBackend,
  FilterCollection,
  KnownSearchBackendName,
  PageFilter,
  type SearchFilter,
  SearchJob,
  SearchService,
  type SearchSettings,
} from "src/search/engine";
import { afterAll, afterEach, beforeAll, expect } from "vitest";
import { createSearchCluster } from "./cluster.ts";
import type { AdDocument } from "./documents.ts";
import { SearchIndexes } from "./indexes.ts";
import { createAds, createLocations, createQueries } from "./testAds.ts";

export const TEST_CREDENTIALS = "tester:secret";
export const ADMINISTRATOR = "keeper:secret";

function readCredentials(text: string) {
  const [username = "", password = ""] = text.split(":");
  return { username, password };
}

/** A cluster on a free port, for tests that go over the network. */
export async function startTestCluster(adCount = 0) {
  const cluster = createSearchCluster({
    credentials: readCredentials(TEST_CREDENTIALS),
    administrator: readCredentials(ADMINISTRATOR),
  });
  for (const ad of createAds(adCount)) {
    cluster.index(SearchIndexes.ADS).put(ad);
  }
  for (const location of createLocations()) {
    cluster.index(SearchIndexes.LOCATIONS.en).put(location);
  }
  for (const query of createQueries()) {
    cluster.index(SearchIndexes.QUERIES.en).put(query);
  }
  const server = serve({ fetch: cluster.routes.fetch, port: 0, hostname: "127.0.0.1" });
  await new Promise((resolve) => server.once("listening", resolve));
  const { port } = server.address() as AddressInfo;
  return {
    cluster,
    url: `http://127.0.0.1:${port}`,
    stop: () =>
      new Promise<void>((resolve) => {
        server.close(() => resolve());
        if ("closeAllConnections" in server) {
          server.closeAllConnections();
        }
      }),
  };
}

export const collect = (...filters: SearchFilter[]) => new FilterCollection().refineMultiple(filters);

type Hit = AdDocument & { requestIndex: number };

/** The app's search library on a cluster at this address. */
export function connectTo(url: string, credentials: string) {
  const backend = createKnownSearchBackend(KnownSearchBackendName.ELASTIC, { url, credentials });
  const service = new SearchService({ backend, labelRequests: true });

  const find = (
    filters: FilterCollection,
    settings: SearchSettings = {},
    index: string = SearchIndexes.ADS,
  ) => service.fetchJob<Hit>(new SearchJob(index, filters, settings));

  /** All pages of a search, one after the other; behind the last one there is nothing. */
  const readToTheEnd = async (filters: FilterCollection, settings: SearchSettings) => {
    const { hits, nbHits, nbPages } = await find(filters, settings);
    for (let page = 2; page <= nbPages + 1; page += 1) {
      const next = await find(filters.copy().refine(new PageFilter({ value: page })), settings);
      expect(next.hits.length > 0).toBe(page <= nbPages);
      hits.push(...next.hits);
    }
    return { ids: hits.map(({ id }) => id), hits, nbHits };
  };

  return { backend, find, readToTheEnd };
}

type Connection = ReturnType<typeof connectTo>;

/** A cluster that runs as long as the tests of a file. */
export function withTestCluster(adCount: number) {
  let running: Awaited<ReturnType<typeof startTestCluster>>;
  beforeAll(async () => {
    running = await startTestCluster(adCount);
  });
  afterEach(() => running.cluster.calm());
  afterAll(() => running.stop());

  const connect = (credentials = TEST_CREDENTIALS) => connectTo(running.url, credentials);
  return {
    services: () => running.cluster,
    connect: (credentials?: string) => connect(credentials).backend,
    find: (...search: Parameters<Connection["find"]>) => connect().find(...search),
    readToTheEnd: (...search: Parameters<Connection["readToTheEnd"]>) => connect().readToTheEnd(...search),
  };
}
