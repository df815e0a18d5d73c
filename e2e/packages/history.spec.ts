import { button, expect, follow, tab, test } from "../fixtures";
import { shown, text } from "./shop";

test("the billing menu leads to orders with their ads and to all payments in both orders", async ({
  page,
  sandbox,
  start,
}) => {
  for (const { id } of sandbox.store.purchases.all()) {
    sandbox.store.purchases.update(id, { orderExternalID: undefined });
  }
  await start({ as: "seller" });
  await tab(page, /account/i).click();
  await text(page, "Orders and Billing Info").click();
  await shown(page, "myOrders").click();
  await expect(shown(page, "orderCard").first()).not.toContainText("Order ID");
  await button(page, "View Consumption").first().click();
  await expect(shown(page, "virtualState").first()).toHaveText("Featured");
  await shown(page, "headerBackButton").click();
  await tab(page, "SCHEDULED").click();
  await expect(text(page, "5 elite ads for 15 days")).toBeInViewport();
  await shown(page, "headerBackButton").click();
  expect(sandbox.requests.list("bundleProductPurchases=true")).toEqual([]);

  const slow = sandbox.switches.addRule({ action: "delay", path: "/payments?", delay: 3000 });
  await shown(page, "payments").click();
  await expect(text(page, "Loading payments...")).toBeVisible();
  sandbox.switches.removeRule(slow.id);
  await button(page, "View breakdown").first().click();
  await expect(text(page, "Current package price")).toBeVisible();
  const oldest = sandbox.store.orders.all().reduce((a, b) => (b.createdAt < a.createdAt ? b : a));
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(text(page, oldest.externalID)).toBeVisible({ timeout: 300 });
  }).toPass({ intervals: [50] });
  await shown(page, "menuMoreTrigger").click();
  await page.getByRole("radio", { name: "Oldest first" }).click();
  await expect(text(page, oldest.externalID)).toBeInViewport();
});

test("an agent's wallet loads by link, and claims no balance until that succeeds", async ({
  page,
  sandbox,
  start,
}) => {
  const failure = sandbox.switches.addRule({ action: "fail", path: "/wallet", status: 500 });
  await start({ as: "agencyAgent", link: "/wallet" });
  // Only then has it failed: the amount stands open while it loads, too.
  await expect(button(page, "Retry")).toBeVisible();
  await expect(shown(page, "walletAmount")).toHaveText("-");
  sandbox.switches.removeRule(failure.id);
  await button(page, "Retry").click();
  await expect(shown(page, "walletAmount")).toHaveText("USD 0");
  await button(page, "Learn more").click();
  await button(page, "Refunds").click();
  await button(page, "Unsuccessful transaction").click();
  await expect(page.getByRole("button", { expanded: true })).toHaveText("Unsuccessful transaction");
});

test("a visitor logs in to see payments, and is offered the gift for signing up", async ({ page, start }) => {
  await start({ link: "/myorders/payments" });
  await expect(page.getByRole("heading", { name: /^Log in/ })).toBeVisible();
  await follow(page, "/wallet/top-up");
  await expect(text(page, "Receive a Gift of 50 USD!")).toBeVisible();
  await button(page, "Create account").click();
  await expect(shown(page, "phoneNumberInput")).toBeVisible();
});

test("the gift asks for a missing phone number, or else for a friend", async ({
  page,
  start,
  startAnother,
}) => {
  await start({ as: "emailOnly", link: "/wallet/top-up" });
  await button(page, "Add phone").click();
  await expect(button(page, "Save")).toBeVisible();

  const withPhone = await startAnother({ as: "buyer", link: "/wallet/top-up" });
  await expect(button(withPhone, "Refer a friend")).toBeVisible();
  await button(withPhone, "Maybe later").click();
  await expect(text(withPhone, /Receive a Gift/)).toBeHidden();
});
