import { system } from "src/platform/system";
import { afterEach, expect, it, vi } from "vitest";
import { SearchRequestFacetType } from "../constants";
import { FilterCollection } from "../filters/collection";
import { ElasticSearchBackend } from "./elastic";

const facets = [{ type: SearchRequestFacetType.SIMPLE, attribute: "category", filters: [] }];
const search = (times = 1) =>
  new ElasticSearchBackend({ url: "http://search.test/", credentials: "user:password" }).search(
    Array.from({ length: times }, () => ({
      indexName: "ads",
      filters: new FilterCollection(),
      hitsPerPage: 1,
      facets,
    })),
  );

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

it("gives up after 30 seconds when nobody set a limit", async () => {
  vi.useFakeTimers();
  vi.stubGlobal(
    "fetch",
    (_url: string, { signal }: { signal: AbortSignal }) =>
      new Promise((_resolve, reject) => {
        signal.addEventListener("abort", () => reject(new DOMException("Aborted", "AbortError")));
      }),
  );
  const ended = vi.fn();
  const result = search().catch(ended);
  await vi.advanceTimersByTimeAsync(29_900);
  expect(ended).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(200);
  await result;
  expect(ended).toHaveBeenCalledWith(expect.objectContaining({ name: "AppErrorTimeout" }));
});

it.each([
  { isIOS: true, losses: 1, sent: 2, outcome: "answered" },
  { isIOS: true, losses: 9, sent: 2, outcome: "TypeError" },
  { isIOS: false, losses: 1, sent: 1, outcome: "TypeError" },
])("sends a search that was lost once more where the system doesn't: $isIOS, $losses", async (given) => {
  vi.spyOn(system, "isIOS", "get").mockReturnValue(given.isIOS);
  const send = vi.fn(async () => {
    if (send.mock.calls.length <= given.losses) {
      throw new TypeError("The network connection was lost.");
    }
    return Response.json({ responses: [{ hits: { total: 0, hits: [] } }] });
  });
  vi.stubGlobal("fetch", send);
  const outcome = await search().then(
    () => "answered",
    ({ name }) => name,
  );
  expect([send.mock.calls.length, outcome]).toEqual([given.sent, given.outcome]);
});

it.each([
  ["a page in place of results", "<html>Sign in</html>"],
  ["fewer results than searches", JSON.stringify({ took: 1, responses: [] })],
])("names %s as an unreadable response", async (_, body) => {
  vi.stubGlobal("fetch", async () => new Response(body));
  await expect(search()).rejects.toMatchObject({ name: "SearchResponseError" });
});

it("leaves out a hit or a count that can't be read, and nothing else", async () => {
  const hits = { total: { value: 2, relation: "eq" }, hits: [null, { _source: { id: 1 } }] };
  const aggregations = { 0: { values: { buckets: [null, { key: "cars", doc_count: 2 }] } } };
  vi.stubGlobal("fetch", async () => Response.json({ responses: [{ hits, aggregations }] }));
  const [answer] = await search();
  expect(answer).toMatchObject({ hits: [{ id: 1 }], facets: { category: [{ value: "cars", count: 2 }] } });
});

it.each([null, "wrong", { hits: null }, { hits: { total: null, hits: [] } }])(
  "reads the searches beside one that was answered with %j",
  async (spoilt) => {
    const sound = { hits: { total: 1, hits: [{ _source: { id: 1 } }] } };
    vi.stubGlobal("fetch", async () => Response.json({ responses: [spoilt, sound] }));
    expect(await search(2)).toMatchObject([{ hits: [], nbHits: 0 }, { hits: [{ id: 1 }] }]);
  },
);
