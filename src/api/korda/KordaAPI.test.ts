import { KORDA_API } from "src/core";
import { PackageType } from "src/domain";
import { beginAhead } from "src/platform/ahead";
import { afterEach, expect, test, vi } from "vitest";
import "src/platform/testing";
import { fakeNetwork, json } from "../testing";
import { KordaAPI } from "./KordaAPI";

const api = new KordaAPI({ language: "ar" });
const next = "https://site.example/list?page=2&filter=a";
const userExternalID = "u";

afterEach(() => vi.unstubAllGlobals());

test.each<[string, () => Promise<unknown>, string, Record<string, string | null>?]>([
  [
    "states repeat, what is null is left out, ads come in the main language",
    () => api.myAds({ userExternalID, states: ["live", "sold"], query: null }),
    "/api/user/u/ads/?page_size=20&states=live&states=sold",
    { "accept-language": "en" },
  ],
  [
    "several ads at once, with the service's own authorization",
    () => api.adMetrics({ adExternalIDs: ["1", "2"] }),
    "/api/listing/reports/metrics?externalIDs=1%2C2",
    { authorization: `Basic ${KORDA_API.basicAuthorization}`, "accept-language": "ar" },
  ],
  [
    "the file name without its ending",
    () => api.fetchPresignedUrl("a.b.jpg", "temp"),
    "/api/getUploadSignedURL/temp?imageName=a.b&acl=public-read",
    { "accept-language": null, "cache-control": null },
  ],
  [
    "degrees next to zero without an exponent",
    () => api.closestLocationNode({ lng: -1e-7, lat: 51.5 }),
    "/api/location/coordinates/-0.0000001/51.5",
  ],
  [
    "newest payments",
    () => api.payments({ userExternalID, ascending: true }),
    "/api/user/u/payments?page_size=20",
  ],
  [
    "oldest payments",
    () => api.payments({ userExternalID, ascending: false }),
    "/api/user/u/payments?page_size=20&sorting=asc-date",
  ],
  [
    "further payments, where the last page said",
    () => api.payments({ userExternalID, ascending: false, nextPageURL: next }),
    "/list?page=2&filter=a",
  ],
  [
    "credits of an agent",
    () => api.creditInfo({ agencyExternalID: "a", agentExternalID: "b" }),
    "/api/agency/a/agent/b/productCredit/",
    { "cache-control": "no-cache", "accept-language": "ar" },
  ],
  [
    "offers for one ad",
    () => api.packageOffers({ adExternalID: "1", categoryExternalID: "2", types: [PackageType.ELITE_AD] }),
    "/api/listing/1/packageOffers?roles=single",
  ],
  [
    "an identifier that tries to leave its place",
    () => api.agencyProfile({ externalID: "../user/1?x#y" }),
    "/api/agency/..%2Fuser%2F1%3Fx%23y",
  ],
])("%s", async (_, run, address, headers = {}) => {
  const requests = fakeNetwork(() =>
    json(address.includes("packageOffers") ? [] : { externalID: "1", results: [] }),
  );
  await run();
  const [sent] = requests;
  expect(`${sent?.url.pathname}${sent?.url.search}`).toBe(address);
  for (const [name, value] of Object.entries(headers)) {
    expect(sent?.headers.get(name)).toBe(value);
  }
});

test("a fallback address may be a folder", () => {
  const { url } = KORDA_API;
  KORDA_API.url = "https://site.example/fallback";
  expect(api.buildURL("/api/categories")).toBe("https://site.example/fallback/api/categories");
  expect(api.buildURL(next)).toBe(next);
  KORDA_API.url = url;
});

test("an answer that was asked for ahead serves once, and is asked for anew when it got lost", async () => {
  const answers = [json({ rates: { USD: 1 } }), json({ rates: { USD: 2 } }), new TypeError("lost")];
  const sent = fakeNetwork(() => answers.shift() ?? json({ rates: { USD: 3 } }));
  const ask = () => api.remoteConfig();
  const begin = () => beginAhead("flags", ask);
  begin();
  expect([await ask(), await ask()]).toEqual([{ rates: { USD: 1 } }, { rates: { USD: 2 } }]);
  expect(sent).toHaveLength(2);
  begin();
  expect(await ask()).toEqual({ rates: { USD: 3 } });
});

test("asks nothing when there is nobody or nothing to ask about", async () => {
  const sent = fakeNetwork(() => json([]));
  expect(await api.userVerification({})).toBeNull();
  expect(await api.buyerUsers({ externalIDs: [] })).toBeUndefined();
  expect(await api.resource("constructor", {})).toBeNull();
  await expect(api.favorites({})).rejects.toThrow("Missing user externalID.");
  await expect(api.agencyProfile({ externalID: ".." })).rejects.toMatchObject({ name: "AppErrorNotFound" });
  expect(sent).toEqual([]);
});

test("a saved search names its category and place, and billing details are complete", async () => {
  const sent = fakeNetwork(() => json({ params: {} }));
  await api.createResource("savedSearches", {
    userExternalID,
    search: {
      name: "Cars",
      params: { category: { externalID: "23" }, location: { name: "Nowhere" }, freeTextQuery: "red" },
    },
  });
  expect(sent[0]?.body).toEqual({
    name: "Cars",
    category: { externalID: "23" },
    location: { name: "Nowhere" },
    freeTextQuery: "red",
    categoryExternalID: "23",
  });
  await api.submitBillingInformation({ externalID: "u", billingInformation: {} });
  expect(Object.values(sent[1]?.body as object)).toEqual(Array(11).fill(""));
});

test.each([{ data: null }, [], null])("takes %j for neither an ad nor an agency", async (answer) => {
  fakeNetwork(() => json(answer));
  for (const request of [api.ad({ externalID: "1" }), api.agencyProfile({ externalID: "1" })]) {
    await expect(request).rejects.toMatchObject({ name: "AppErrorDecode" });
  }
});

test("an answer of another shape is neither a list nor a place nor a saved search", async () => {
  fakeNetwork(() => json({ data: null }));
  for (const request of [
    api.packageOffers({ categoryExternalID: "1", locationExternalID: "2" }),
    api.orders({ userExternalID }),
    api.favorites({ userExternalID }),
    api.closestLocationNode({ lng: 35, lat: 33 }),
    api.addSavedSearch({ userExternalID, search: { name: "Cars", params: {} } }),
  ]) {
    await expect(request).rejects.toMatchObject({ name: "AppErrorDecode" });
  }
});
