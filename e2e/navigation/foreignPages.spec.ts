import type { Page } from "@playwright/test";
import { expect, test } from "../fixtures";

const link = (address: string) => `<a href="${address}">Go on</a>`;

/** Asks for what only a trusted page may do. */
const TOUR = `${link("https://trap.example/")}<script>
  const asks = ["payment", "clipboard-write", "clipboard-read"];
  document.write("May: " + asks.filter((ask) => document.featurePolicy.allowsFeature(ask)));
</script>`;

const pageInApp = (page: Page) => page.locator("iframe").last().contentFrame();

test("pages of other sites within the app name their host, and may neither ask for money nor read what was copied", async ({
  page,
  context,
  sandbox,
  start,
}) => {
  const pages = { "**/tours/*": link("https://tour.example/x"), "https://tour.example/x": TOUR };
  for (const [address, body] of Object.entries({ ...pages, "https://trap.example/": "Your bank" })) {
    await context.route(address, (route) => route.fulfill({ contentType: "text/html", body }));
  }
  const toured = sandbox.store.ads.find(({ photos }) => photos.length === 20);
  await start({ as: "buyer", link: `/en/ad/${toured?.externalID}` });
  await page.getByText("Virtual", { exact: true }).click();
  await pageInApp(page).getByRole("link").click();
  await expect(page.getByText("tour.example")).toBeVisible();
  await expect(pageInApp(page).getByText("May:")).toHaveText(/May: $/);
  await pageInApp(page).getByRole("link").click();
  await expect(pageInApp(page).getByText("Your bank")).toBeVisible();
  await expect(page.getByText("Another website")).toBeVisible();
});
