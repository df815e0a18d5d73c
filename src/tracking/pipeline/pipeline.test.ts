import { ErrorTracker } from "src/core";
import { analytics } from "src/platform/analytics";
import { afterEach, expect, test, vi } from "vitest";
import "src/platform/testing";
import { EventName, trackAdEvent, trackEventAction, trackFeedSaga, trackSearchSaga } from "..";
import { car, eventsOf, startTracking } from "../testing";

afterEach(() => void vi.restoreAllMocks());

const UUID = expect.stringMatching(/^[0-9a-f]{8}-[0-9a-f]{4}-4/);
const always = { "app-flavor": "android", is_agent: "no", event_id: UUID, engagement_flag: "false" };
const inCountry = { loc_id: "c1", loc_name: "Country", loc_breadcrumb: "c1;" };

test("an event carries what was given, later sources first, and where the person is", () => {
  const { store } = startTracking();
  store.dispatch(
    trackEventAction(
      {
        event: EventName.AD_CLICK,
        parameters: { value: 1, name: "", list: ["a", "b"], both: "fixed", "app-flavor": "mine" },
        selectors: { both: () => "selected", chosen: () => "selected" },
      },
      { value: 0, chosen: "extra", absent: null, flag: false },
    ),
  );
  const texts = { value: "0", list: "a,b", both: "selected", chosen: "extra", flag: "false" };
  const expected = [["click_ad", { ...texts, ...inCountry, ...always }]];
  expect(eventsOf("analytics")).toEqual(expected);
  expect(eventsOf("engagement")).toEqual(expected);
  expect(eventsOf("socialEvents")).toMatchObject([["click_ad", { value: 0, list: ["a", "b"], flag: false }]]);
});

test("an event about the search names its place, its category and its choices", () => {
  const { store } = startTracking({ isSearching: true, user: { external_id: "u", realm_roles: ["agent"] } });
  store.dispatch(
    trackEventAction({ event: EventName.FILTERS_CLICK, parameters: { includeCurrentSearchParams: true } }),
  );
  expect(eventsOf("analytics")).toEqual([
    [
      "click_filter",
      {
        ...always,
        is_agent: "yes",
        page_number: "1",
        brand: "Toyota",
        loc_id: "t1",
        loc_name: "City",
        loc_breadcrumb: "c1;r1;t1;",
        loc_1_id: "r1",
        loc_1_name: "Region",
        loc_2_id: "t1",
        loc_2_name: "City",
        category_1_id: "c1",
        category_1_name: "vehicles",
        category_2_id: "c11",
        category_2_name: "cars",
      },
    ],
  ]);
});

test("an event about an ad tells of the ad and its agent, and of the ad's place instead of the person's", () => {
  const { store } = startTracking({ isSearching: true });
  store.dispatch(trackAdEvent({ event: EventName.AD_CLICK }, car, { filters_available: "mine" }));
  const [[, sent] = []] = eventsOf("analytics");
  expect(sent).toMatchObject({
    ad_id: "ad1",
    price: "5000",
    seller_type: "business",
    agent_name: "Agent",
    loc_id: "r1",
    category_2_name: "cars",
    popular_categories: "VEHICLES;ELECTRONICS",
    filters_available: "make",
  });
  expect(sent).not.toHaveProperty("categoryID");
  expect(sent).not.toHaveProperty("skipUserLocationTracking");
});

test("a service that fails costs its own event at most, and nothing waits for one that hangs", () => {
  const failure = new Error("full");
  const report = vi.spyOn(ErrorTracker, "captureException").mockImplementation(() => {});
  const logEvent = vi.spyOn(analytics, "logEvent").mockImplementationOnce(() => {
    throw failure;
  });
  const { store } = startTracking();
  store.dispatch(trackEventAction({ event: EventName.LOGOUT }));
  expect(report).toHaveBeenCalledExactlyOnceWith(failure);
  expect([eventsOf("engagement"), eventsOf("socialEvents")]).toMatchObject([{ length: 0 }, { length: 1 }]);

  logEvent.mockImplementation(() => new Promise(() => {}));
  store.dispatch(trackEventAction({ event: EventName.LOGOUT }));
  expect([eventsOf("engagement"), eventsOf("socialEvents")]).toMatchObject([{ length: 1 }, { length: 2 }]);
});

test("a selector that fails does not end the tracking", () => {
  vi.spyOn(ErrorTracker, "captureException").mockImplementation(() => {});
  const { store } = startTracking();
  const broken = () => {
    throw new Error("no such slice");
  };
  store.dispatch(trackEventAction({ event: EventName.AD_CLICK, selectors: { broken } }));
  store.dispatch(trackAdEvent({ event: EventName.AD_CLICK }, undefined as never));
  expect(eventsOf("analytics")).toHaveLength(1);
});

test("page views of results and of the home page name the ads in groups", async () => {
  const { run } = startTracking({ isSearching: true });
  const hits = Array.from({ length: 17 }, (_, index) => ({ externalID: String(index) }));
  await run(trackSearchSaga, hits, { freeTextQuery: "" }, "shared").toPromise();
  await run(trackFeedSaga, hits.slice(0, 2), { location: null }, "feed").toPromise();
  const [[, results] = [], [, home] = []] = eventsOf("analytics");
  expect(results).toMatchObject({
    ad_ids_set1: "0;1;2;3;4;5;6;7;",
    ad_ids_set3: "16;",
    flow_type: "browse",
    total_featured: "0, 0",
    event_id: "shared",
    filters_available: "make",
  });
  expect(home).toEqual({
    ...always,
    event_id: "feed",
    page_type: "home",
    name: "search_result_count",
    value: "2",
    ad_ids_set1: "0;1;",
  });
});
