import type { Page } from "@playwright/test";
import type { RunningSandbox } from "../../sandbox/server.ts";
import { answerAlert } from "../account/steps";
import { counter, offer, openOffers, panel } from "../chat/offers";
import { bubble, passTips, shown, write } from "../chat/room";
import { button, expect, findPerson, follow, tab, test } from "../fixtures";
import { readAtRest } from "../helpers";
import {
  describeThing,
  openForm,
  photo,
  pickPhotos,
  pickPlace,
  pressChip,
  pressText,
  type,
} from "../posting/seller";
import { searchText } from "../search/results";

const TITLE = "Juniper wood bed";

const press = (page: Page, name: string) => button(page, name).filter({ visible: true }).last().click();

const goBack = (page: Page) =>
  page.getByRole("button", { name: /back/i }).filter({ visible: true }).first().click();

async function postBed(page: Page, sandbox: RunningSandbox): Promise<void> {
  await openForm(page, sandbox, "bedroom-furniture");
  await pickPhotos(page, [await photo("red"), await photo("blue")]);
  await expect(page.getByRole("button", { name: /^Photo \d of 2$/ })).toHaveCount(2);
  await pressChip(page, "new_used", "2");
  await describeThing(page, TITLE);
  await type(page, "price", "200");
  await pickPlace(page, "Sarba");
  await shown(page, "submitButton").click();
  await page.getByRole("radio", { name: /^MMO/ }).click();
  await shown(page, "draftAdWeightInput").fill("25");
  await shown(page, "termsCheckBox").click();
  await shown(page, "submitButton").click();
  await press(page, "Post Now");
  await expect(page.getByText("Your Ad has been uploaded successfully!")).toBeVisible();
}

async function featureNewestAd(page: Page): Promise<void> {
  await follow(page, "/en/myads");
  await button(page, "Sell faster now").first().click();
  await page.getByRole("radio", { name: /^Featured for 7 days/ }).click();
  await press(page, "Proceed to Pay");
  await page.frameLocator("iframe").getByRole("button", { name: "Pay", exact: true }).click();
  await press(page, "Go to My Ads");
}

test.use({ actionTimeout: 20_000 });

test("a bed is posted, promoted, found, bargained over, ordered for delivery and sold", async ({
  page: karim,
  sandbox,
  start,
  startAnother,
}) => {
  test.setTimeout(420_000);
  const stored = () => sandbox.store.ads.find(({ title }) => title.en === TITLE);
  // Karim, who has no ads yet, sells here, and Rana buys.
  const [rana] = await Promise.all([
    startAnother({ as: "seller" }),
    test.step("Karim posts the ad", async () => {
      await start({ as: "buyer" });
      await postBed(karim, sandbox);
      await expect.poll(stored).toMatchObject({ state: "active", photos: { length: 2 } });
    }),
  ]);

  await test.step("Karim promotes it", async () => {
    await featureNewestAd(karim);
    expect(stored()?.activeProducts).toHaveProperty("featured_ad");
  });

  await test.step("Rana finds it, favours it and makes an offer", async () => {
    await follow(rana, "/en/ads/");
    await searchText(rana, "juniper");
    const card = rana.getByTestId("adListItem").filter({ hasText: TITLE, visible: true }).first();
    await button(card, "Add to favorites").click();
    await card.getByText(TITLE).click();
    await expect(rana.getByText("Looked after well").filter({ visible: true })).toBeVisible();
    await expect(button(rana, "Remove from favorites").first()).toBeVisible();
    await button(rana, "Chat").first().click();
    await passTips(rana);
    await write(rana, "Is the bed still there?");
    await openOffers(rana);
    await offer(rana, "160");
  });

  await test.step("Karim counters from his inbox, and Rana accepts", async () => {
    await tab(karim, /chat/i).click();
    await pressText(karim, TITLE);
    await passTips(karim);
    await expect(bubble(karim, "Is the bed still there?")).toBeVisible();
    await openOffers(karim);
    await counter(karim, "180");
    await shown(rana, "acceptOfferButton").click();
    await expect(panel(rana)).toContainText("Offer acceptedUSD 180");
    await expect(bubble(karim, "I accept your offer")).toContainText("USD 180");
  });

  await test.step("Rana orders its delivery, and Karim accepts the order", async () => {
    const delivery = () =>
      sandbox.store.deliveryOrders.filter(({ adExternalID }) => adExternalID === stored()?.externalID);
    await goBack(rana);
    // The button rests while the buyer's orders are brought up to date.
    await readAtRest(async () => sandbox.requests.list().length);
    await shown(rana, "buyWithDelivery").click();
    await press(rana, "Next");
    await press(rana, "Place the order");
    await shown(rana, "viewMyOrders").click();
    await expect(
      rana.getByTestId("buyerDeliveryOrderItem").filter({ hasText: TITLE, visible: true }),
    ).toContainText("Pending confirmation");

    await follow(karim, "/en/myorders/selling/active");
    await shown(karim, "sellingOrders-active").getByText(TITLE).click();
    await button(shown(karim, "SellingOrderItem").filter({ hasText: "Rana" }), "Accept").click();
    await answerAlert(karim, "Confirm");
    await expect
      .poll(delivery)
      .toMatchObject([{ status: "accepted", buyerExternalID: findPerson(sandbox, "seller").externalID }]);
  });

  await test.step("Karim marks it as sold to Rana, which closes their chat", async () => {
    await follow(rana, "/en/chat");
    await pressText(rana, TITLE);
    await follow(karim, "/en/myads");
    await press(karim, "Mark as sold");
    await karim.getByRole("button", { name: /Rana/ }).filter({ visible: true }).last().click();
    await expect(rana.getByText("Ad sold.").filter({ visible: true }).first()).toBeVisible();
    expect(stored()).toMatchObject({
      state: "sold",
      sale: { buyerUserExternalID: findPerson(sandbox, "seller").externalID },
    });
  });
});
