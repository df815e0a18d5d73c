import { deferred, fakeNetwork, json, networkIsDown } from "src/api/testing";
import { Storage, StorageKeys } from "src/core";
import { eventually } from "src/core/testing";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import "src/platform/testing";
import {
  trackAdImpressions,
  trackAdView,
  trackChatLead,
  trackHomeBannerLead,
  trackPhoneView,
  trackWhatsAppView,
  UniqueLeadManager,
} from "..";
import { car, eventsOf, startTracking } from "../testing";

const user = {
  external_id: "u1",
  name: "Rana",
  email: "rana@example.com",
  phone_number: "+961",
  realm_roles: [],
};

describe("the ingest service", () => {
  afterEach(() => vi.unstubAllGlobals());

  test("is told of each contact, and who made it", async () => {
    const sent = fakeNetwork(() => json(null));
    const { store } = startTracking({ user });
    store.dispatch(trackPhoneView({ ...car, product: undefined }, "shared"));
    store.dispatch(trackWhatsAppView(car));
    store.dispatch(trackChatLead({ externalID: "ad1" }, "Hello"));
    store.dispatch(trackHomeBannerLead({ identifier: "b1" }));
    await eventually(() => expect(sent).toHaveLength(4));
    expect(sent.map(({ url, body }) => [url.pathname, body])).toMatchObject([
      [
        "/ingest/adMetric/",
        [
          {
            "app-flavor": "android",
            client_user_external_id: "u1",
            user_name: "Rana",
            ad_external_id: "ad1",
            ad_title: "A car",
            ad_product: null,
            ad_location_external_id: "r1",
            ad_category_external_id: "c11",
            ad_extra_fields: {},
            agent_name: "Agent",
            metric_entity: "phone",
            metric_source: "details",
            metric_action: "view",
            app_type: "mobile_android",
            unique_event_id: "shared",
          },
        ],
      ],
      ["/ingest/adMetric/", [{ metric_entity: "whatsapp" }]],
      ["/ingest/adChatLead/", [{ message: "Hello", ad_external_id: "ad1", user_phone_number: "+961" }]],
      ["/ingest/bannerMetric/", { banner_identifier: "b1", metric_action: "lead" }],
    ]);
    expect(eventsOf("socialEvents")).toEqual([
      [
        "fb_mobile_add_to_wishlist",
        { fb_content_type: "vehicle", fb_content_ids: "ad1", fb_currency: "USD", ValueToSum: 5000 },
      ],
      [
        "fb_mobile_purchase",
        { fb_content_type: "product", fb_content_ids: "ad1", fb_currency: "USD", ValueToSum: 0 },
      ],
    ]);
  });

  test("gets all ads of a list at once; the social network the last ten, with their average price", async () => {
    const sent = fakeNetwork(() => json(null));
    const { store } = startTracking({ isSearching: true });
    const ads = Array.from({ length: 25 }, (_, index) => ({
      externalID: `${index}`,
      extraFields: index % 2 === 0 ? { price: 10 } : { salary_to: 20 },
    }));
    store.dispatch(trackAdImpressions(ads, "shared"));
    store.dispatch(trackAdImpressions([]));
    await eventually(() => expect(sent).toHaveLength(1));
    const records = sent[0]?.body as { unique_event_id: string; client_user_external_id: string }[];
    expect(records).toHaveLength(25);
    expect(new Set(records.map((record) => record.unique_event_id))).toEqual(new Set(["shared"]));
    expect(records[0]).not.toHaveProperty("user_name");
    expect(eventsOf("socialEvents")).toMatchObject([
      [
        "fb_mobile_search",
        {
          fb_content_type: "vehicle",
          fb_content_ids: JSON.stringify(ads.slice(15).map(({ externalID }) => externalID)),
          ValueToSum: 15,
          fb_search_string: "CARS+City",
        },
      ],
      ["fb_mobile_search", { fb_content_ids: "[]", ValueToSum: 0 }],
    ]);
  });

  test("takes one connection, however long it keeps it", async () => {
    const answer = deferred<Response>();
    const sent = fakeNetwork(() => answer.promise);
    const { store } = startTracking();
    for (let views = 0; views < 3; views++) {
      store.dispatch(trackAdView(car));
    }
    await new Promise((resolve) => setTimeout(resolve, 20));
    expect(sent).toHaveLength(1);
    answer.resolve(json(null));
    await eventually(() => expect(sent).toHaveLength(3));
  });

  test("may fail without anybody noticing; nobody's chat lead is no lead", async () => {
    const sent = fakeNetwork(networkIsDown);
    const { store } = startTracking();
    store.dispatch(trackChatLead(car, "Hello"));
    store.dispatch(trackAdView(car));
    await eventually(() => expect(sent).toHaveLength(1));
    store.dispatch(trackAdView(car));
    await eventually(() => expect(sent).toHaveLength(2));
    expect(eventsOf("socialEvents")).toHaveLength(3);
  });
});

describe("a lead is unique", () => {
  const HOUR = 3_600_000;
  beforeEach(() => {
    vi.useFakeTimers({ toFake: ["Date"] });
    UniqueLeadManager.uniqueLeads.clear();
  });
  afterEach(() => void vi.useRealTimers());

  test("after a full day without one of its kind", async () => {
    const { run } = startTracking();
    const contact = async (kind: "phone" | "sms", later: number) => {
      vi.setSystemTime(Date.now() + later);
      await run(() => UniqueLeadManager.trackUniqueLead(car, kind)).toPromise();
    };
    await contact("phone", 0);
    await contact("phone", 20 * HOUR);
    await contact("phone", 20 * HOUR);
    await contact("sms", 0);
    await contact("phone", 24 * HOUR);
    expect(eventsOf("analytics").map(([name]) => name)).toEqual([
      "phone_lead_unique",
      "sms_lead_unique",
      "phone_lead_unique",
    ]);
  });

  test("across restarts of the app, which forget what is a day old", async () => {
    const { run } = startTracking();
    const store = vi.spyOn(Storage, "storeData");
    await run(() => UniqueLeadManager.trackUniqueLead({ externalID: "old" }, "chat")).toPromise();
    vi.setSystemTime(Date.now() + 24 * HOUR);
    await run(() => UniqueLeadManager.trackUniqueLead({ externalID: "new" }, "chat")).toPromise();
    await run(() => UniqueLeadManager.serialize()).toPromise();
    await run(() => UniqueLeadManager.serialize()).toPromise();
    expect(store).toHaveBeenCalledOnce();
    expect(await Storage.getData(StorageKeys.UNIQUE_LEADS)).toEqual({ "new-chat": Date.now() });

    UniqueLeadManager.uniqueLeads = new Map();
    await run(() => UniqueLeadManager.deserialize()).toPromise();
    expect(UniqueLeadManager.isNewLead({ externalID: "new" }, "chat")).toBe(false);
  });
});
