import { Hono } from "hono";
import { expect, test } from "vitest";
import { createSwitches } from "./index.ts";

test("a rule strikes the requests it names, after those it skips, as often as it says", async () => {
  const switches = createSwitches();
  const app = new Hono();
  app.use("*", switches.middleware);
  app.all("*", (context) => context.text("fine"));
  const search = async (body: string) =>
    (await app.request("/search/_msearch", { method: "POST", body })).status;

  switches.addRule({ action: "fail", status: 503, path: "_msearch", body: "locations", skip: 1, times: 2 });
  const statuses = [];
  for (const index of ["ads", "locations", "locations", "ads", "locations", "locations"]) {
    statuses.push(await search(`{"index":"${index}"}`));
  }
  expect(statuses).toEqual([200, 200, 503, 200, 503, 200]);

  switches.addRule({ action: "fail" });
  switches.reset();
  await expect(search("")).resolves.toBe(200);
});
