import type { Page } from "@playwright/test";
import { expect, test } from "../fixtures";
import { signIn } from "../signIn";

interface Report {
  name: string;
  value: Record<string, string>;
}

const pages = [
  ["/wallet", "wallet"],
  ["/settings/privacy", "open_privacy"],
  ["/wallet", "wallet"],
] as const;

const summarise = (reports: readonly Report[]) =>
  reports.map(({ name, value }) => [name, value.page_type, value.loc_id, value["app-flavor"]]);
const expected = pages.map(([, pageType]) => ["page_view", pageType, "0-1", "android"]);

const readDevice = (page: Page) =>
  page.evaluate(
    () =>
      window.device.reports.filter(
        ({ service, action }) => service === "analytics" && action === "event",
      ) as Report[],
  );

async function walk(page: Page, origin: string): Promise<void> {
  await page.goto("/");
  await expect(page.getByRole("tablist")).toBeVisible();
  for (const [index, [path]] of pages.entries()) {
    await page.evaluate((link) => window.device.openLink(link), `${origin}${path}`);
    await expect.poll(async () => (await readDevice(page)).length).toBe(index + 1);
  }
}

test.beforeEach(async ({ page, sandbox }) => {
  await signIn(page, sandbox);
});

test("analytics hears of each screen that somebody opens", async ({ page, sandbox: { origin } }) => {
  await fetch(`${origin}/sandbox/analytics`, { method: "DELETE" });
  await walk(page, origin);
  await expect
    .poll(async () => {
      const answer = await fetch(`${origin}/sandbox/analytics?service=analytics&action=event`);
      return summarise((await answer.json()) as Report[]);
    })
    .toEqual(expected);
});

test("services that never answer delay nothing", async ({ page, sandbox: { origin, switches } }) => {
  const rules = ["/analytics/", "/ingest/", "/push/", "/functions/"].map((path) =>
    switches.addRule({ action: "hang", path }),
  );
  await walk(page, origin);
  expect(summarise(await readDevice(page))).toEqual(expected);
  for (const { id } of rules) {
    switches.removeRule(id);
  }
});
