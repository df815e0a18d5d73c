import type { Page } from "@playwright/test";
import { expect, test } from "./fixtures.ts";
import type { PageScreenProps } from "./page/PageScreen.tsx";

async function show(page: Page, props: PageScreenProps) {
  await page.goto("/");
  await page.evaluate((screen) => window.services.showPage(screen), props);
  const events = page.getByRole("list", { name: "Events" }).getByRole("listitem");
  return { events, frame: page.frameLocator("iframe[title=Site]") };
}

test("a page given as text speaks to the app and reaches nothing of it", async ({ page, baseURL }) => {
  const html = `<!doctype html><html><head><title>Check</title></head><body><script>
    ReactNativeWebView.postMessage(document.baseURI);
    try { parent.localStorage.getItem("x"); ReactNativeWebView.postMessage("read"); }
    catch { ReactNativeWebView.postMessage("kept out"); }
  </script></body></html>`;
  const { events } = await show(page, { source: { html, baseUrl: `${baseURL}/site/` } });
  await expect(events.filter({ hasText: "message" })).toHaveText([
    `message ${baseURL}/site/`,
    "message kept out",
  ]);
  await page.evaluate(() => window.postMessage({ message: "forged" }, "*"));
  await page.getByRole("button", { name: "Reload" }).click();
  await expect(events.filter({ hasText: "kept out" })).toHaveCount(2);
  await expect(events.filter({ hasText: "forged" })).toHaveCount(0);
});

test("the app hears where a page of the site goes, can keep it from going there, and goes back", async ({
  page,
  baseURL,
}) => {
  const { events, frame } = await show(page, {
    source: { uri: `${baseURL}/site/one` },
    blocked: "/site/blocked",
  });
  await frame.getByRole("link", { name: "Blocked" }).click();
  await expect(events).toHaveText(["at /site/one", "to /site/blocked"]);
  await expect(frame.getByRole("heading", { name: "One" })).toBeVisible();
  await frame.getByRole("link", { name: "Two" }).click();
  await frame.getByRole("button", { name: "Pay" }).click();
  await expect(events.last()).toHaveText("message paid");
  await expect(events.nth(3)).toHaveText("at /site/two +back");
  await page.getByRole("button", { name: "Back" }).click();
  await expect(frame.getByRole("heading", { name: "One" })).toBeVisible();
  await expect(events.last()).toHaveText("at /site/one");
});

test("an address that fails or could run as a script shows the error view", async ({ page }) => {
  const { events } = await show(page, { source: { uri: "http://localhost:1/" } });
  await expect(page.getByText("Failed")).toBeVisible();
  await page.evaluate(() =>
    window.services.showPage({ source: { uri: "javascript:parent.document.title='owned'" } }),
  );
  await expect(events).toHaveText(["error", "error"]);
  await expect(page).toHaveTitle("Device services");
});

test("a page that never comes is given up", async ({ page }) => {
  await page.clock.install();
  await page.route("**/site/one", () => {});
  await show(page, { source: { uri: "/site/one" } });
  await expect(page.getByText("Loading")).toBeVisible();
  await page.clock.runFor(30_000);
  await expect(page.getByText("Failed")).toBeVisible();
});

test("a foreign page that a frame was led to cannot speak to the app", async ({ page, baseURL }) => {
  const body = `<script>parent.postMessage({ message: "forged" }, "*")</script><h1>Foreign</h1>`;
  await page.route("https://foreign.example/", (route) => route.fulfill({ contentType: "text/html", body }));
  const html = `<script>location = "https://foreign.example/"</script>`;
  for (const source of [{ uri: "https://foreign.example/" }, { html, baseUrl: baseURL }]) {
    const { events, frame } = await show(page, { source });
    await expect(frame.getByRole("heading", { name: "Foreign" })).toBeVisible();
    await expect(events.first()).toBeVisible();
    await expect(events.filter({ hasText: "forged" })).toHaveCount(0);
  }
});
