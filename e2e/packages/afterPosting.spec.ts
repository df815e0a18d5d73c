import type { Page } from "@playwright/test";
import type { RunningSandbox } from "../../sandbox/server.ts";
import { button, expect, tab, test } from "../fixtures";
import { describeThing, openForm, photo, pickPhotos, pickPlace, pressChip, type } from "../posting/seller";
import { givePhoneAd, onPaymentPage, shown, text } from "./shop";

async function postToDeclaration(page: Page, sandbox: RunningSandbox) {
  const category = sandbox.store.categories.find(({ roles }) =>
    roles.includes("allows_free_ad_commission_fee"),
  );
  await openForm(page, sandbox, category?.slug ?? "");
  await pickPhotos(page, [await photo("red")]);
  await page.getByRole("button", { name: "Photo 1 of 1", exact: true }).waitFor();
  await pressChip(page, "new_used", "2");
  await describeThing(page, "A box of old novels");
  await type(page, "price", "2");
  await pickPlace(page);
  await shown(page, "submitButton").click();
  await button(page, "Post Now").click();
  await button(page, "Skip").click();
  await expect(text(page, /I will pay 1% of the sale value/)).toBeVisible();
}

test("the free-ad undertaking is agreed to", async ({ page, sandbox, start }) => {
  await start({ as: "buyer" });
  await postToDeclaration(page, sandbox);
  await button(page, "I Agree").click();
  await expect(text(page, /^A box of old novels/)).toBeVisible();
});

test("featuring in place of the undertaking ends on my ads, with no way back", async ({
  page,
  sandbox,
  start,
}) => {
  await start({ as: "buyer" });
  await postToDeclaration(page, sandbox);
  await button(page, "Feature Your Ad").click();
  await button(page, "Proceed to Pay").click();
  await onPaymentPage(page, "Pay").click();
  await button(page, "Go to My Ads").click();
  await expect(tab(page, "My Ads")).toHaveAttribute("aria-selected", "true");
  await expect(page.getByText("Congratulations!")).toHaveCount(0);
});

test("a held ad is posted with a purchase, and a failed attempt is repeated as an activation", async ({
  page,
  sandbox,
  start,
}) => {
  const ad = givePhoneAd(sandbox, "Rana Khoury", "limited");
  const mobiles = sandbox.store.categories.find(({ slug }) => slug === "mobile-phones-accessories");
  sandbox.store.freeAds.put({
    id: `${ad.userExternalID}/${mobiles?.externalID}`,
    used: 99,
    firstUsedAt: new Date().toISOString(),
  });
  sandbox.switches.addRule({ action: "fail", path: "/activate/", status: 500, times: 2 });
  await start({ as: "seller" });
  await tab(page, "My Ads").click();
  await button(page, /^Post( now)?(: .*)?$/i)
    .first()
    .click();
  await expect(text(page, "Almost there ...")).toBeVisible();
  await button(page, "Apply").click();
  await button(page, "Retry").click();
  await expect(text(page, "Your Ad has been uploaded successfully!")).toBeVisible();
  await button(page, "View Your Ad").click();
  await expect(text(page, ad.title.en)).toBeVisible();
  expect(sandbox.store.ads.get(ad.externalID)?.state).not.toBe("limited");
});
