import { expect, test } from "../fixtures";
import { signIn } from "../signIn";

test("a web page opens in the app, and what has a screen of its own opens there", async ({
  page,
  sandbox,
}) => {
  const { origin } = sandbox;
  const home = page.getByRole("tab", { name: "Home", exact: true });
  const site = page.frameLocator("iframe");
  await signIn(page, sandbox);
  await page.route("**/help/en", (route) => route.abort(), { times: 2 });
  await page.goto(`/?link=${encodeURIComponent(`${origin}/help/en`)}`);
  await page.getByRole("button", { name: "Retry" }).click();
  await site.getByRole("link", { name: "Trade safely" }).click();
  await expect(site.getByRole("heading", { name: "Trade safely" })).toBeVisible();
  await page.goBack();
  await expect(home).toBeVisible();

  await page.evaluate((url) => window.device.openLink(url), `${origin}/help/en`);
  const link = site.getByRole("link", { name: "Sell faster" });
  const car = sandbox.store.ads.find(({ photos }) => photos.length === 20);
  await link.evaluate((anchor: HTMLAnchorElement, path) => {
    anchor.href = path;
  }, `/en/ad/blue-car-ID${car?.externalID}.html`);
  // A step within the page stays in the browser's history after the page has gone.
  await link.evaluate(() => history.pushState(null, "", "#further"));
  await link.click();
  await expect(page.getByTestId("adPrice")).toHaveText("USD 24,500");
  await expect(page.locator("iframe")).toHaveCount(0);
  await page.evaluate(() => history.back());
  await expect(home).toBeVisible();
});
