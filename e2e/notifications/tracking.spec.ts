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

/** The home page's feed reports its number of ads as a page view of its own, whenever it arrives. */
const isScreenView = ({ name, value }: Report) =>
  name === "page_view" && value.name !== "search_result_count";

const summarise = (reports: readonly Report[]) =>
  reports.filter(isScreenView).map(({ value }) => [value.page_type, value.loc_id, value["app-flavor"]]);
const expected = ["home", ...pages.map(([, pageType]) => pageType)].map((pageType) => [
  pageType,
  "0-1",
  "android",
]);

const readDevice = (page: Page) =>
  page.evaluate(
    () =>
      window.device.reports.filter(
        ({ service, action }) => service === "analytics" && action === "event",
      ) as Report[],
  );

async function walk(page: Page, origin: string): Promise<void> {
  const countViews = async () => summarise(await readDevice(page)).length;
  await page.goto("/");
  await expect(page.getByRole("tablist")).toBeVisible();
  await expect.poll(countViews).toBe(1);
  for (const [index, [path]] of pages.entries()) {
    await page.evaluate((link) => window.device.openLink(link), `${origin}${path}`);
    await expect.poll(countViews).toBe(index + 2);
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
