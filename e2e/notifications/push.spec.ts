import type { Page } from "@playwright/test";
import { openAccount } from "../account/steps";
import { bubble, findDeal, passTips } from "../chat/room";
import { button, expect, findPerson, test } from "../fixtures";
import { follow, leaveAndReturn, shown } from "../helpers";
import { signIn } from "../signIn";
import { openNotificationCentre, startWithoutNotifications } from "./openCentre";

interface Sent {
  id: string;
  address: string;
  headlessAddress: string;
}

interface Order {
  user: string;
  notification?: { title: string; body: string };
  data?: Record<string, string>;
}

async function push(origin: string, order: Order): Promise<Sent> {
  const answer = await fetch(`${origin}/sandbox/push`, {
    method: "POST",
    headers: { "content-type": "application/json" },
    body: JSON.stringify(order),
  });
  expect(answer.status).toBe(201);
  return (await answer.json()) as Sent;
}

/** The screens whose opening analytics was told of. */
const pageViews = (page: Page) =>
  page.evaluate(() =>
    window.device.reports
      .filter(({ service, name }) => service === "analytics" && name === "page_view")
      .map(({ value }) => (value as { page_type: string }).page_type),
  );

/** Whether the sandbox knows whose device this is. */
async function waitForDevice(origin: string, user: string): Promise<void> {
  await expect
    .poll(async () => {
      const { devices } = (await (await fetch(`${origin}/sandbox/push`)).json()) as {
        devices: { userExternalID: string; isConnected: boolean }[];
      };
      return devices.some((device) => device.userExternalID === user && device.isConnected);
    })
    .toBe(true);
}

/** Resolves once the page was sent a message with this text. */
const waitForMessage = (page: Page, text: string) =>
  new Promise<void>((resolve) => {
    page.on("websocket", (line) =>
      line.on("framereceived", ({ payload }) => payload.toString().includes(text) && resolve()),
    );
  });

const notification = { title: "Wallet", body: "We added 5 USD to your wallet" };

for (const services of ["gms", "hms"]) {
  test(`a message reaches the app wherever it is, with the services ${services}`, async ({
    page,
    sandbox,
  }) => {
    const { origin } = sandbox;
    const user = await signIn(page, sandbox, services === "gms" ? "seller" : "buyer");
    const firstMessage = waitForMessage(page, "Top-up");
    await page.goto(`/?services=${services}`);
    // An earlier test may have left a device of the same person connected.
    await page.waitForFunction(() => window.device);
    await waitForDevice(origin, user);
    const data = { type: "wallet_top_up", title: "Top-up", description: "5 USD", url: `${origin}/wallet` };

    await push(origin, { user, notification, data });
    await firstMessage;
    const toast = page.getByTestId("toast").filter({ hasText: "Top-up" });
    if (services === "gms") {
      await expect(toast).toContainText("5 USD");
    }

    await page.evaluate(() => window.device.setAppState("background"));
    const { id } = await push(origin, { user, notification, data });
    await expect.poll(() => page.evaluate(() => window.device.notifications)).toMatchObject([notification]);
    expect(await pageViews(page)).not.toContain("wallet");
    await page.evaluate(() => window.device.openNotification());
    await expect.poll(() => pageViews(page)).toContain("wallet");

    const { address, headlessAddress } = await push(origin, { user, notification, data });
    expect(address).not.toContain(id);
    await page.goto(address);
    await expect.poll(() => pageViews(page)).toContain("wallet");
    await page.reload();
    await waitForDevice(origin, user);
    await expect.poll(() => pageViews(page)).toContain("home");
    expect(await pageViews(page)).not.toContain("wallet");

    await page.goto(headlessAddress);
    await expect.poll(() => page.evaluate(() => window.device.notifications)).toMatchObject([notification]);
    expect(await page.locator("#root").innerText()).toBe("");
    await expect
      .poll(() => page.evaluate(() => window.device.reports.map(({ service }) => service)))
      .toEqual(["attestation"]);
  });
}

test("whoever reads a chat finds its notifications taken away, and no others", async ({
  page,
  sandbox,
  start,
}) => {
  const { origin } = sandbox;
  const deal = findDeal(sandbox);
  deal.say(deal.buyer, "Hello");
  const [room] = sandbox.chat.archive.roomsOf(deal.buyer).filter(({ adXID }) => adXID === deal.adXID);
  await passTips(await start(deal.asBuyer));
  await expect(bubble(page, "Hello")).toBeVisible();
  await waitForDevice(origin, deal.buyer);
  await page.evaluate(() => window.device.setAppState("background"));
  const message = { title: "Rana Khoury", body: "Hello again" };
  await push(origin, { user: deal.buyer, notification: message, data: { roomXID: room?.id ?? "" } });
  await push(origin, { user: deal.buyer, notification });
  const shownBySystem = () => page.evaluate(() => window.device.notifications);
  await expect.poll(shownBySystem).toMatchObject([message, notification]);
  await page.evaluate(() => window.device.setAppState("active"));
  await expect.poll(shownBySystem).toMatchObject([notification]);
  expect(await shownBySystem()).toHaveLength(1);
});

test("messages for somebody who has logged out are no longer shown, though the services hear of it late", async ({
  page,
  sandbox,
  start,
}) => {
  const { origin, switches } = sandbox;
  const user = findPerson(sandbox, "seller").externalID;
  const chatMessage = { title: "Karim Haddad", body: "Is it still for sale?" };
  const received = waitForMessage(page, chatMessage.body);
  const shownBySystem = () => page.evaluate(() => window.device.notifications);
  await start({ as: "seller" });
  await waitForDevice(origin, user);
  await page.evaluate(() => window.device.setAppState("background"));
  await push(origin, { user, notification });
  await expect.poll(shownBySystem).toMatchObject([notification]);
  await page.evaluate(() => window.device.setAppState("active"));
  switches.addRule({ action: "fail", path: "registerDevice" });
  await openAccount(page, "logoutButton");
  await button(page, "Confirm").click();
  await expect(shown(page, "logoutButton")).toBeHidden();

  await page.evaluate(() => window.device.setAppState("background"));
  const data = { type: "new_message", roomXID: "1", createdAt: String(Date.now()) };
  await push(origin, { user, notification: chatMessage, data });
  await received;
  switches.reset();
  const owners = async () => {
    const { devices } = (await (await fetch(`${origin}/sandbox/push`)).json()) as {
      devices: { userExternalID: string | null }[];
    };
    return devices.map(({ userExternalID }) => userExternalID);
  };
  await expect.poll(owners).not.toContain(user);
  expect(await shownBySystem()).toEqual([]);
});

test("the centre lists what came, page by page, and marks what was seen and read", async ({
  page,
  sandbox,
}) => {
  const { origin, store } = sandbox;
  const user = await signIn(page, sandbox);
  const own = () => store.notifications.filter(({ userExternalID }) => userExternalID === user);
  const areSeen = () => own().every(({ viewedAt }) => viewedAt !== null);
  await page.goto("/");
  await waitForDevice(origin, user);
  await push(origin, { user, notification, data: { url: `${origin}/wallet` } });

  await expect(page.getByRole("button", { name: "Notifications, some are new" })).toBeVisible();
  await openNotificationCentre(page);
  const rows = page.getByTestId("notificationListItem");
  await expect(rows.filter({ hasText: notification.body }).first()).toBeVisible();
  await expect.poll(areSeen).toBe(true);
  await page.getByTestId("notificationsList").hover();
  const oldest = own().reduce((one, other) => (other.createdAt < one.createdAt ? other : one));
  await expect(async () => {
    await page.mouse.wheel(0, 20_000);
    await expect(rows.filter({ hasText: oldest.text.en })).toBeVisible({ timeout: 1000 });
  }).toPass();
  await page.mouse.wheel(0, -20_000);

  const read = () => own().flatMap(({ readAt, text }) => (readAt === null ? [] : text.en));
  const readBefore = read();
  const [newest] = own();
  const text = { en: "Only the backend knows", ar: "" };
  store.notifications.put({
    ...newest,
    id: store.nextID(),
    createdAt: Date.now() / 1000,
    viewedAt: null,
    text,
  } as never);
  await page.mouse.move(200, 100);
  await page.mouse.down();
  await page.mouse.move(200, 300, { steps: 5 });
  await page.mouse.up();
  await expect(rows.filter({ hasText: text.en })).toBeVisible();
  await expect.poll(areSeen).toBe(true);

  await follow(page, "/wallet");
  await expect(rows.first()).toBeHidden();
  await push(origin, { user, notification: { title: "Sale", body: "While another screen lay above" } });
  const covered = rows.filter({ hasText: "While another screen lay above" });
  await expect(covered).toHaveCount(1);
  await page.goBack();
  await expect(covered).toBeVisible();
  await expect.poll(areSeen).toBe(true);

  await push(origin, { user, notification: { title: "Sale", body: "Everything must go" } });
  await expect(rows.filter({ hasText: "Everything must go" })).toBeVisible();
  await expect.poll(areSeen).toBe(true);
  await rows.filter({ hasText: "Everything must go" }).click();
  await expect.poll(read).toEqual([...readBefore, "Everything must go"]);
});

test("notifications that could not be loaded are not called none, and are asked for again", async ({
  page,
  sandbox,
}) => {
  await startWithoutNotifications(page, sandbox);
  sandbox.switches.addRule({ action: "fail", path: "/notifications?page=1" });
  await openNotificationCentre(page);
  await button(page, "Retry").click();
  await expect(button(page, "Retry")).toBeVisible();
  sandbox.switches.reset();
  sandbox.switches.addRule({ action: "fail", path: "/notifications?page=2", times: 1 });
  await button(page, "Retry").click();
  await expect(page.getByTestId("notificationListItem").first()).toBeVisible();
  await page.getByTestId("notificationsList").hover();
  await page.mouse.wheel(0, 20_000);
  const furtherPages = () => sandbox.requests.list("/notifications?page=2").map(({ status }) => status);
  await expect.poll(furtherPages).toEqual([500]);
  await leaveAndReturn(page);
  await expect.poll(furtherPages).toEqual([500, 200]);
});
