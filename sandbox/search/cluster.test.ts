import { createKnownSearchBackend, ExactFilter, KnownSearchBackendName, PageFilter } from "src/search/engine";
import { describe, expect, it } from "vitest";
import { SearchIndexes } from "./indexes.ts";
import { seedCluster } from "./seed.ts";
import { createAd } from "./testAds.ts";
import {
  ADMINISTRATOR,
  collect,
  startTestCluster,
  TEST_CREDENTIALS,
  withTestCluster,
} from "./testCluster.ts";

const COUNT = 600;
const cluster = withTestCluster(COUNT);
const { find } = cluster;

describe("failures", () => {
  it.each<[string, () => Promise<unknown>, object]>([
    [
      "wrong credentials",
      () =>
        cluster
          .connect("tester:wrong")
          .search([{ indexName: SearchIndexes.ADS, filters: collect(), hitsPerPage: 1 }]),
      { name: "SearchResponseError", status: 401 },
    ],
    [
      "an unknown index",
      () => find(collect(), {}, "kivo-lb-production-ads-fr"),
      { name: "SearchResponseError", status: 404 },
    ],
  ])("names %s", async (_, search, failure) => {
    await expect(search()).rejects.toMatchObject(failure);
  });

  it("finds nothing by a field that no document has", async () => {
    expect((await find(collect(new ExactFilter({ attribute: "colour", value: "red" })))).nbHits).toBe(0);
  });

  it("ends a search that the cluster never answers with the app's time-out error", async () => {
    cluster.services().disturb({ action: "hang", index: "ads", kind: "hits", times: 1 });
    await expect(find(collect(), { timeoutSeconds: 0.05 })).rejects.toMatchObject({
      name: "AppErrorTimeout",
    });
    expect((await find(collect())).nbHits).toBe(COUNT);
  });

  it("fails only the searches that a test names", async () => {
    cluster.services().disturb({ action: "fail", kind: "hits", page: 2 });
    const settings = { hitsPerPage: 10 };
    expect((await find(collect(), settings)).hits).toHaveLength(10);
    await expect(find(collect(new PageFilter({ value: 2 })), settings)).rejects.toMatchObject({
      status: 503,
    });
  });

  it("names a cluster that cannot be reached as the offline queue expects", async () => {
    const backend = createKnownSearchBackend(KnownSearchBackendName.ELASTIC, {
      url: "http://127.0.0.1:1",
      credentials: "",
    });
    const search = backend.search([{ indexName: SearchIndexes.ADS, filters: collect(), hitsPerPage: 1 }]);
    await expect(search).rejects.toMatchObject({ name: "TypeError", message: "Network request failed" });
  });
});

describe("documents", () => {
  it("refuses fields that the mapping does not declare and keeps the earlier document", async () => {
    const index = cluster.services().index(SearchIndexes.ADS);
    const changed = { ...createAd(1), title: "Changed", colour: "red" };
    expect(() => index.put(changed)).toThrow(/strict.*colour/);
    const { hits } = await find(collect(new ExactFilter({ attribute: "id", value: 1 })));
    expect(hits).toMatchObject([{ title: createAd(1).title }]);
    expect(hits[0]).not.toHaveProperty("query");
    expect(hits[0]?.category[0]).not.toHaveProperty("lvl0");
  });

  it("fills another cluster with the same mappings and documents", async () => {
    const other = await startTestCluster();
    const reader = { url: other.url, credentials: TEST_CREDENTIALS, replace: true };
    await expect(seedCluster(cluster.services(), reader)).rejects.toThrow("403");
    expect(other.cluster.index(SearchIndexes.QUERIES.en).size).toBeGreaterThan(0);
    const address = { url: other.url, credentials: ADMINISTRATOR };
    await expect(seedCluster(cluster.services(), address)).rejects.toThrow("exists already");
    await seedCluster(cluster.services(), { ...address, replace: true });
    expect(other.cluster.index(SearchIndexes.ADS).size).toBe(COUNT);
    const [one, same] = [cluster.services(), other.cluster].map((filled) => [
      ...filled.index(SearchIndexes.QUERIES.en).documents(),
    ]);
    await other.stop();
    expect(same).toEqual(one);
  });
});
