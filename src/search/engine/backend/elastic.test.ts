import { afterEach, expect, it, vi } from "vitest";
import { FilterCollection } from "../filters/collection";
import { ElasticSearchBackend } from "./elastic";

const search = () =>
  new ElasticSearchBackend({ url: "http://search.test/", credentials: "user:password" }).search([
    { indexName: "ads", filters: new FilterCollection(), hitsPerPage: 1 },
  ]);

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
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
  ["a page in place of results", "<html>Sign in</html>"],
  ["fewer results than searches", JSON.stringify({ took: 1, responses: [] })],
])("names %s as an unreadable response", async (_, body) => {
  vi.stubGlobal("fetch", async () => new Response(body));
  await expect(search()).rejects.toMatchObject({ name: "SearchResponseError" });
});
