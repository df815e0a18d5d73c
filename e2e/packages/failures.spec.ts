import type { Page } from "@playwright/test";
import type { RunningSandbox } from "../../sandbox/server.ts";
import { expect, follow, test } from "../fixtures";
import { catalogueLink, givePhoneAd, shown, text } from "./shop";

/** Opens something while the requests for it are cut, reads the failure, and sees the content after "Retry". */
const createRetrier =
  (page: Page, { switches }: RunningSandbox) =>
  async (open: () => Promise<void>, cut: string, subtitle: string, content: string) => {
    const rule = switches.addRule({ action: "cut", path: cut });
    await open();
    await expect(text(page, `There was a problem loading the ${subtitle}`)).toBeVisible();
    switches.removeRule(rule.id);
    await shown(page, "retryButton").click();
    await expect(shown(page, content)).toBeVisible();
  };

test("offers that could not be loaded do not pass for none, nor for those of another category", async ({
  page,
  sandbox,
  start,
}) => {
  const ad = givePhoneAd(sandbox, "Rana Khoury");
  const openThenRetry = createRetrier(page, sandbox);
  const openCatalogue = (slug: string) => () => follow(page, catalogueLink(sandbox, slug));
  await start({ as: "seller" });
  // The catalogue first looks up the link's place.
  await openThenRetry(openCatalogue("mobile-phones"), "/_msearch", "packages", "packagesCard");
  await openThenRetry(openCatalogue("vehicles"), "/api/catalog/packages/", "packages", "packagesCard");
  const openOffersForAd = () => follow(page, `/payments/choosePackage/single/${ad.externalID}`);
  await openThenRetry(openOffersForAd, "/packageOffers", "packages", "priceTag");
});

test("purchases and payments that could not be loaded do not pass for none", async ({
  page,
  sandbox,
  start,
}) => {
  const openThenRetry = createRetrier(page, sandbox);
  await start({ as: "seller" });
  await openThenRetry(
    () => follow(page, "/myorders/orders"),
    "/productPurchases",
    "orders",
    "viewConsumption",
  );
  const openConsumption = () => page.getByTestId("viewConsumption").first().click();
  await openThenRetry(openConsumption, "/ads/", "ads", "packageConsumptionView");
  await openThenRetry(() => follow(page, "/myorders/payments"), "/payments?", "payments", "paymentCard");
});
