import type { BrowserContext, Page } from "@playwright/test";
import type { Address } from "../../sandbox/store/index.ts";
import { SAMPLE_PASSWORD } from "../../sandbox/store/sample/people.ts";
import { endSession, logIn, openAccount } from "../account/steps";
import { bubble, findDeal } from "../chat/room";
import { presetDevice } from "../device/presetDevice";
import { button, expect, findPerson, follow, test } from "../fixtures";
import { shown } from "../helpers";
import { describeThing, openForm, photo, pickPhotos, pickPlace, pressChip, type } from "../posting/seller";

/** Everything that the page's storage holds as text, apart from cookies. */
const readStorage = (page: Page) =>
  page.evaluate(async () => {
    const read = <Value>(request: IDBRequest<Value>) =>
      new Promise<Value>((resolve, reject) => {
        request.onsuccess = () => resolve(request.result);
        request.onerror = () => reject(request.error);
      });
    const values: unknown[] = [{ ...localStorage }, { ...sessionStorage }];
    for (const { name = "" } of await indexedDB.databases()) {
      const database = await read(indexedDB.open(name));
      for (const store of database.objectStoreNames) {
        values.push(await read(database.transaction(store).objectStore(store).getAll()));
      }
      database.close();
    }
    return JSON.stringify(values, (_key, value) =>
      value instanceof ArrayBuffer || ArrayBuffer.isView(value)
        ? new TextDecoder("latin1").decode(value)
        : value,
    );
  });

test("a session outlasts the page, and its tokens cannot be read from the browser's storage", async ({
  page,
  context,
  sandbox,
}) => {
  await page.goto("/");
  await page.getByRole("button", { name: "Log In with Email" }).click();
  await page.getByPlaceholder("Enter email").fill("rana.khoury@example.com");
  await page.getByPlaceholder("Enter password").fill(SAMPLE_PASSWORD);
  await page.getByRole("button", { name: "Log In", exact: true }).click();
  const token = async () =>
    (await context.cookies()).find(({ name }) => name === "kc_refresh_token")?.value ?? "";
  await expect.poll(token).toMatch(/^eyJ/);
  await expect.poll(() => sandbox.requests.list("/userinfo").length).toBeGreaterThan(0);
  expect(await readStorage(page)).not.toContain("eyJ");

  await page.close();
  sandbox.requests.clear();
  const reopened = await context.newPage();
  await reopened.goto("/");
  await expect.poll(() => sandbox.requests.list("/userinfo").map(({ status }) => status)).toEqual([200]);
  expect(sandbox.requests.list("openid-connect/token")).toEqual([]);
});

test("two tabs stay signed in where a refresh token works once", async ({
  page,
  context,
  sandbox,
  start,
}) => {
  sandbox.switches.set("rotateRefreshTokens", true);
  sandbox.switches.set("accessTokenLife", 4);
  await start({ as: "seller" });
  const other = await context.newPage();
  await presetDevice(other, { permissions: { notifications: "granted" } });
  await other.goto("/");
  const renewals = () =>
    sandbox.requests
      .list("openid-connect/token")
      .filter(({ body }) => body?.includes("grant_type=refresh_token"));
  await expect.poll(() => renewals().length, { timeout: 30_000 }).toBeGreaterThan(4);
  expect(renewals().map(({ status }) => status)).not.toContain(400);
  for (const tab of [page, other]) {
    await expect(tab.getByRole("tab").first()).toHaveAttribute("aria-selected", "true");
  }
});

async function openTab(context: BrowserContext): Promise<Page> {
  const opened = await context.newPage();
  await presetDevice(opened, { permissions: { notifications: "granted" } });
  await opened.goto("/");
  return opened;
}

async function logOut(page: Page): Promise<void> {
  await openAccount(page, "logoutButton");
  await button(page, "Confirm").click();
  await expect(shown(page, "logoutButton")).toBeHidden();
}

test("an ad begun in one tab is not posted for whoever signs in in another", async ({
  page,
  context,
  sandbox,
  start,
}) => {
  test.slow();
  const title = "Small wooden boat";
  await start({ as: "buyer" });
  await openForm(page, sandbox, "boats");
  await pickPhotos(page, [await photo("red")]);
  await describeThing(page, title);
  await type(page, "price", "900");
  await pressChip(page, "new_used", "2");
  await pickPlace(page, "Damour");
  await shown(page, "submitButton").click();
  await button(page, "Post Now").waitFor();

  const other = await openTab(context);
  await logOut(other);
  await openAccount(other, "loginBtn");
  const { name, email } = findPerson(sandbox, "seller");
  await logIn(other, email ?? "", SAMPLE_PASSWORD);
  await expect(shown(other, "sellButton")).toBeVisible();

  await button(page, "Post Now").click();
  await openAccount(page);
  await expect(
    page
      .getByText(name ?? "")
      .filter({ visible: true })
      .first(),
  ).toBeVisible();
  expect(sandbox.store.ads.find((ad) => ad.title.en === title)).toBeUndefined();
  expect(await readStorage(page)).not.toContain(title);
});

test("a logout in one tab ends the chat in another, and what was typed in a third waits for its writer", async ({
  page,
  context,
  sandbox,
  start,
}) => {
  test.slow();
  const deal = findDeal(sandbox);
  const isLoggedOut = (opened: Page) => expect(opened.getByText("You have been logged out")).toBeVisible();
  deal.say(deal.buyer, "Hello");
  await start({ ...deal.asBuyer, settings: { disableChooseLocationScreen: true } });
  await expect(bubble(page, "Hello")).toBeVisible();
  const writing = await openTab(context);
  await openForm(writing, sandbox, "boats");
  await type(writing, "title", "Small wooden boat");
  await logOut(await openTab(context));

  deal.say(deal.seller, "Are you still there?");
  await isLoggedOut(page);
  await writing.evaluate(() => ["blur", "focus"].forEach((name) => void dispatchEvent(new Event(name))));
  await isLoggedOut(writing);
  await logIn(writing, findPerson(sandbox, "buyer").email ?? "", SAMPLE_PASSWORD);
  await expect(shown(writing, "field-title").getByRole("textbox")).toHaveValue("Small wooden boat");
});

test("a logout leaves none of the person's records in the browser's cache", async ({
  page,
  sandbox,
  start,
}) => {
  const { externalID } = findPerson(sandbox, "seller");
  await start({ as: "seller" });
  for (const link of ["/wallet", "/myorders/billing", "/myorders/selling", "/myorders/payments", "/myads"]) {
    await follow(page, link);
    await expect(page.getByRole("progressbar").filter({ visible: true })).toHaveCount(0);
  }
  await openAccount(page, "logoutButton");
  await button(page, "Confirm").click();
  await expect(shown(page, "logoutButton")).toBeHidden();

  const asked = sandbox.requests.list(externalID).filter(({ method }) => method === "GET");
  expect(asked.length).toBeGreaterThan(5);
  const kept = await page.evaluate(
    async (paths) => {
      const ask = (path: string) => fetch(path, { cache: "only-if-cached", mode: "same-origin" });
      const answers = await Promise.allSettled(paths.map(ask));
      return paths.filter((_path, index) => answers[index]?.status === "fulfilled");
    },
    [...new Set(asked.map(({ path }) => path))],
  );
  expect(kept).toEqual([]);
});

test("whoever is logged out in the midst of something returns to it, also to a page with tabs of its own", async ({
  page,
  sandbox,
  start,
}) => {
  sandbox.switches.set("accessTokenLife", 3);
  await start({ as: "seller", link: "/savedsearches", settings: { disableChooseLocationScreen: true } });
  const savedSearches = page.getByRole("tab", { name: "Saved Searches" });
  await expect(savedSearches).toHaveAttribute("aria-selected", "true");
  await endSession(page, sandbox);
  await logIn(page, findPerson(sandbox, "seller").email ?? "", SAMPLE_PASSWORD);
  await expect(savedSearches).toHaveAttribute("aria-selected", "true");
});

test("an order that was being filled in when the session ended waits for its writer, and for nobody else", async ({
  page,
  sandbox,
  start,
}) => {
  test.slow();
  sandbox.switches.set("accessTokenLife", 3);
  const { addresses, deliveryOrders } = sandbox.store;
  const { externalID: userExternalID } = findPerson(sandbox, "buyer");
  const home = addresses.find((one) => one.userExternalID === userExternalID && one.isDefault);
  addresses.put({ ...(home as Address), id: 9000, name: "Workshop", isDefault: false });
  deliveryOrders.all().forEach(({ id }) => void deliveryOrders.remove(id));
  const link = `/en/ad/x-ID${findDeal(sandbox).adXID}.html`;
  const number = shown(page, "alternativeNumberInput");
  const address = shown(page, "deliveryAddressDropDown");
  const returnAs = async (person: "buyer" | "emailOnly") => {
    await logIn(page, findPerson(sandbox, person).email ?? "", SAMPLE_PASSWORD);
    // The login ends with a way back of its own, which would close a page that a link opens meanwhile.
    await expect(shown(page, "passwordInput")).toBeHidden();
  };
  const openOrder = async () => {
    await follow(page, link);
    await shown(page, "buyWithDelivery").click();
  };
  await start({ as: "buyer", settings: { disableChooseLocationScreen: true } });
  await openOrder();
  await number.fill("71000001");
  await address.click();
  await page.getByRole("option", { name: /^Workshop/ }).click();
  await button(page, "Next").click();
  await button(page, "Place the order").waitFor();
  await endSession(page, sandbox);
  await returnAs("emailOnly");
  await openOrder();
  await expect(number).toHaveValue("");
  await endSession(page, sandbox);
  await returnAs("buyer");
  await openOrder();
  await expect(number).toHaveValue("71000001");
  await expect(address).toContainText("Workshop");
});
