import { ErrorTracker, i18n } from "src/core";
import { ExactFilter, FilterCollection, type SearchBackend, type SearchRequest } from "src/search/engine";
import { call, setContext } from "typed-redux-saga";
import { afterEach, expect, test, vi } from "vitest";
import "src/platform/testing";
import { createTestStore } from "../testing";
import { API, ElasticSearchAPI, LocalStorageAPI, selectAPI } from ".";

afterEach(() => {
  vi.restoreAllMocks();
  i18n.language = "en";
});

test("only clients that need them get the language and a fresh session", async () => {
  const refresh = vi.fn();
  const { run } = createTestStore({
    reducers: { algolia: () => ({}) },
    shell: {
      refreshAccessToken: () => call(refresh),
    },
  });
  i18n.language = "ar";
  const select = (name: API) => run(selectAPI, name).toPromise();
  expect(await select(API.TOLVIK)).toMatchObject({ options: { language: "en" } });
  expect(await select(API.LOCAL_STORAGE)).toMatchObject({ options: { language: "ar" } });
  expect(refresh).not.toHaveBeenCalled();
  expect(await select(API.KORDA)).toMatchObject({ options: { language: "ar" } });
  expect(refresh).toHaveBeenCalledOnce();
});

test("a missing client is reported once and replaced", async () => {
  const report = vi.spyOn(ErrorTracker, "captureException").mockImplementation(() => {});
  const { run } = createTestStore({ reducers: { algolia: () => ({}) } });
  const client = await run(function* () {
    yield* setContext({ [API.PLAUDO]: undefined });
    const first = yield* selectAPI(API.PLAUDO);
    return first === (yield* selectAPI(API.PLAUDO));
  }).toPromise();
  expect(client).toBe(true);
  expect(report.mock.calls).toEqual([[new Error("There is no instance for plaudoAPI")]]);
});

test("ads hidden at the same moment are all remembered, each once", async () => {
  const api = new LocalStorageAPI();
  const hide = (adExternalID: string) =>
    api.createResource("localHiddenAds", { userExternalID: "u", adExternalID });
  await Promise.all([hide("1"), hide("2"), hide("1")]);
  expect(await hide("3")).toEqual(["1", "2", "3"]);
  expect(await api.resource("localHiddenAds", { userExternalID: "u" })).toEqual(["1", "2", "3"]);
  expect(await api.resource("localHiddenAds")).toBeNull();
});

test("the home feed has a section for each search, in their order", async () => {
  const api = new ElasticSearchAPI();
  const filterCollections = ["a", "b"].map((value) =>
    new FilterCollection().refine(new ExactFilter({ attribute: "category.externalID", value })).serialize(),
  );
  expect(await api.resource("feed", { filterCollections })).toEqual([]);

  const search = vi.fn(async (requests: readonly SearchRequest[]) =>
    requests.map(({ filters }) => ({
      hits: [{ id: filters.getFilterValue("category.externalID") }],
      nbHits: 1,
      nbPages: 1,
    })),
  );
  api.setBackend({ search } as unknown as SearchBackend);
  expect(await api.resource("feed", { filterCollections })).toEqual([
    { hits: [expect.objectContaining({ id: "a" })], category: "a", location: undefined },
    { hits: [expect.objectContaining({ id: "b" })], category: "b", location: undefined },
  ]);
  expect(search).toHaveBeenCalledOnce();
});
