import type { AddressInfo } from "node:net";
import { serve } from "@hono/node-server";
import { createSearchCluster } from "./cluster.ts";
import { SearchIndexes } from "./indexes.ts";
import { createAds, createLocations, createQueries } from "./testAds.ts";

export const TEST_CREDENTIALS = "tester:secret";

/** A cluster on a free port, for tests that go over the network. */
export async function startTestCluster(adCount = 0) {
  const [username = "", password = ""] = TEST_CREDENTIALS.split(":");
  const cluster = createSearchCluster({ credentials: { username, password } });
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
