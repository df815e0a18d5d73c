import { createTestStore, fakeNetwork, json, networkIsDown } from "src/api/testing";
import { ErrorTracker, hydrateResource, hydrateStoreKey, i18n, Resource, Storage } from "src/core";
import { eventually } from "src/core/testing";
import type { Location } from "src/domain";
import "src/platform/testing";
import { KnownSearchBackendName, SearchActions, searchReducer } from "src/search/engine";
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { defaultLocationReducer, recentLocationsReducer } from "../reducer";
import { selectDefaultLocation, selectLastRecentLocation, selectRecentLocations } from "../selectors";
import { defaultLocationSagas, storeRecentLocation } from "./lists";
import { fetchLocationByExternalID, fetchLocationBySlug } from "./lookups";

const location = (id: number): Location => ({
  id,
  externalID: `0-${id}`,
  name: `${id}`,
  slug: `${id}`,
  level: 1,
});
const hits = (...locations: Location[]) =>
  json({
    responses: [
      { hits: { total: { value: 1, relation: "eq" }, hits: locations.map((_source) => ({ _source })) } },
    ],
  });

function setUp() {
  const created = createTestStore({
    reducers: {
      algolia: searchReducer,
      defaultLocation: defaultLocationReducer,
      recentLocations: recentLocationsReducer,
    },
    sagas: [defaultLocationSagas],
  });
  const { ELASTIC } = KnownSearchBackendName;
  created.store.dispatch({ type: SearchActions.SET_ACTIVE_BACKEND, name: ELASTIC });
  created.store.dispatch({
    type: SearchActions.SET_BACKEND_OPTIONS,
    options: { [ELASTIC]: { url: "https://search.example", credentials: "a:b" } },
  });
  return created;
}

beforeEach(() => {
  localStorage.clear();
});
afterEach(() => {
  i18n.language = "en";
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

it("the default location stands in the store after a start without a network", async () => {
  await Storage.storeData(hydrateStoreKey(Resource.DEFAULT_LOCATION), [location(1)]);
  fakeNetwork(networkIsDown);
  const { store } = setUp();
  store.dispatch(hydrateResource(Resource.DEFAULT_LOCATION));
  await eventually(() => expect(store.getState().defaultLocation.fetch.status).toBe("FAILED"));
  expect(selectDefaultLocation(store.getState())).toEqual(location(1));
});

describe("recent locations", () => {
  it("are at most five, the newest first and none twice, in a list for each language", async () => {
    const { store, run } = setUp();
    for (const id of [1, 2, 3, 4, 5, 2, 6]) {
      await run(storeRecentLocation, location(id)).toPromise();
    }
    const recent = [6, 2, 5, 4, 3].map(location);
    expect(selectRecentLocations(store.getState())).toEqual(recent);
    expect(await Storage.getData("lastLocationSearches")).toEqual(recent);

    i18n.language = "ar";
    await run(storeRecentLocation, location(7)).toPromise();
    expect(await Storage.getData("lastLocationSearches-ar")).toEqual([7, 6, 2, 5, 4].map(location));
    expect(await Storage.getData("lastLocationSearches")).toEqual(recent);
  });

  it("start a search without the mark of a place that was picked as a whole", async () => {
    const { store, run } = setUp();
    const pickedAsWhole = { ...location(1), isSeeAllOption: true };
    await run(storeRecentLocation, pickedAsWhole).toPromise();
    expect(selectRecentLocations(store.getState())).toEqual([pickedAsWhole]);
    expect(selectLastRecentLocation(store.getState())).toEqual(location(1));
  });
});

describe("looking up locations", () => {
  it("asks the index of the active language for as many as are wanted", async () => {
    const bodies: string[] = [];
    vi.stubGlobal("fetch", async (_: string, init: RequestInit) => {
      bodies.push(String(init.body));
      return hits(location(1), location(2));
    });
    const { run } = setUp();
    i18n.language = "ar";
    expect(await run(fetchLocationByExternalID, ["0-1", "0-2"]).toPromise()).toEqual([
      location(1),
      location(2),
    ]);
    const [head, query] = bodies[0]?.trim().split("\n") ?? [];
    expect(JSON.parse(head ?? "").index).toMatch(/-ar$/);
    expect(JSON.parse(query ?? "").size).toBe(2);
    expect(await run(fetchLocationByExternalID, []).toPromise()).toEqual([]);
    expect(bodies).toHaveLength(1);
  });

  it("finds none when the cluster can't be reached, and reports it", async () => {
    const report = vi.spyOn(ErrorTracker, "captureException").mockImplementation(() => {});
    vi.stubGlobal("fetch", async () => {
      throw networkIsDown();
    });
    const { run } = setUp();
    expect(await run(fetchLocationBySlug, "beirut").toPromise()).toEqual([]);
    expect(report).toHaveBeenCalledOnce();
  });
});
