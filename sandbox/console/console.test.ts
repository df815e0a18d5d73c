import { afterAll, beforeAll, expect, it } from "vitest";
import { type RunningSandbox, startSandbox } from "../server.ts";
import { LISTS } from "./directory.ts";

let sandbox: RunningSandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
});
afterAll(() => sandbox.close());

const ask = (path: string, init?: RequestInit) => fetch(sandbox.origin + path, init);

it("answers every address that the overview names, whatever the rules break", async () => {
  sandbox.switches.addRule({ action: "fail", status: 500 });
  const overview = await (await ask("/sandbox")).text();
  for (const path of Object.keys(LISTS)) {
    expect(overview).toContain(`href="${path}"`);
    expect((await ask(path)).status, path).toBe(200);
  }
  expect((await ask("/sandbox/video/player.js")).status).toBe(500);
  sandbox.switches.reset();
});

it("lists what was asked, without secrets, as data and as a page", async () => {
  await ask("/sandbox/requests", { method: "DELETE" });
  await ask("/api/categories?text=<b>bold</b>", {
    method: "POST",
    headers: { "content-type": "application/json", authorization: "Bearer secret-1" },
    body: JSON.stringify({ username: "rana", password: "secret-2" }),
  });
  const text = await (await ask("/sandbox/requests?path=categories")).text();
  expect(JSON.parse(text)).toMatchObject([{ method: "POST", body: expect.stringContaining("rana") }]);
  const page = await (await ask("/sandbox/requests", { headers: { accept: "text/html" } })).text();
  expect(page).toContain("rana");
  expect(page).not.toContain("<b>");
  expect(text + page).not.toContain("secret-");
});
