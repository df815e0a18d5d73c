import { bubble, findDeal, passTips } from "../chat/room";
import { expect, findPerson, test } from "../fixtures";
import { follow, shown, tab } from "../helpers";
import { readCode } from "../login/person";
import { expectScreen, heard, tabTo } from "./hear";

test("my ads are met in their order, and one is deleted without taking it for the next", async ({
  page,
  sandbox,
  start,
}) => {
  const user = findPerson(sandbox, "seller").externalID;
  const own = () => sandbox.store.ads.filter(({ userExternalID }) => userExternalID === user);
  await start({ as: "seller" });
  await tab(page, "My Ads").press("Enter");
  await expect(shown(page, "adListItem")).toBeVisible();
  const titles = (await tabTo(page, /^Remove: .*brass/)).filter((name) => name.startsWith("Remove: "));
  expect(new Set(titles).size).toBe(titles.length);
  const subject = (titles.at(-1) ?? "").replace("Remove: ", "");

  await page.keyboard.press("Enter");
  await expect(page.getByRole("alertdialog")).toHaveAccessibleName(new RegExp(subject));
  await tabTo(page, /^Delete$/);
  await page.keyboard.press("Enter");
  await expectScreen(page, "My Ads");
  await expect
    .poll(async () => (await heard(page)).filter((text) => text.includes(subject)))
    .toEqual([`Deleted: ${subject}`]);
  expect(
    own()
      .filter(({ state }) => state === "deleted")
      .map(({ title }) => title.en),
  ).toEqual([subject]);
});

test("a wrong form leads to its first wrong field, a search to what was found", async ({
  page,
  sandbox,
  start,
}) => {
  await start({ as: "seller" });
  await tab(page, "Sell").press("Enter");
  await expectScreen(page, "What are you offering?");
  for (const category of ["Furniture", "Dining & Kitchen"]) {
    await tabTo(page, new RegExp(`^${category}$`));
    await page.keyboard.press("Enter");
    await expect(page.locator(":focus")).toHaveRole("heading");
  }
  await expectScreen(page, "Ad details");
  await tabTo(page, /^Ad title/);
  await page.keyboard.type("Oak table");
  await page.keyboard.press("Escape");
  await expect(page.getByRole("textbox", { name: "Ad title" })).toHaveValue("Oak table");
  await tabTo(page, /^Next$/);
  await page.keyboard.press("Enter");
  await expect(page.locator(":focus")).toHaveAccessibleName(/^Add images: You need to have at least one/);

  await follow(page, "/en/vehicles/cars-for-sale/");
  await expect(page).toHaveTitle(/Cars for Sale – Vendoro$/);
  const found = async () => (await heard(page)).filter((text) => /^\d+ Results .*Cars for Sale/.test(text));
  await expect.poll(found).toHaveLength(1);
  // Another car comes first each time, and a single photo is no stop.
  const names = await tabTo(page, /^Photos: /);
  const car = names.at(-1)?.replace("Photos: ", "") ?? "";
  names.push(...(await tabTo(page, /^Call: /)));
  expect(names).toEqual(expect.arrayContaining([`Add to favorites: ${car}`, `Call: ${car}`]));
  // A text is not repeated within five seconds, whoever tells it.
  sandbox.search.disturb({ action: "delay", delay: 5000, kind: "hits", times: 1 });
  const scrollToEnd = () =>
    shown(page, "recyclerList").evaluate((list) => {
      list.scrollTop = list.scrollHeight;
      return list.scrollTop;
    });
  const end = await scrollToEnd();
  await expect.poll(scrollToEnd).toBeGreaterThan(end + 1000);
  expect(await found()).toHaveLength(1);
});

test("chats that were left say nothing on the next tab", async ({ page, start }) => {
  await start({ as: "buyer" });
  await tab(page, "Chats").click();
  const last = async () => (await heard(page)).at(-1);
  await expect.poll(last).toBe("No messages yet?");
  await tab(page, "My Ads").click();
  await expect.poll(last).toBe("You don't have any ads yet");
  expect((await heard(page)).filter((text) => text === "Loading conversations...")).toHaveLength(1);
});

test("an open chat tells what is written, but not what came before", async ({ page, sandbox, start }) => {
  const { buyer, seller, say, asBuyer } = findDeal(sandbox);
  say(buyer, "Is it available?");
  await passTips(await start(asBuyer));
  await page.keyboard.press("Escape");
  await expect(tab(page, "Home")).toBeVisible();
  say(seller, "Yes");
  await page.waitForTimeout(2000);
  await follow(page, asBuyer.link);
  await expect(bubble(page, "Yes")).toBeVisible();
  say(seller, "Today?");
  const told = async () => (await heard(page)).filter((text) => /: (Yes|Today\?)$/.test(text));
  await expect.poll(told).toEqual([expect.stringMatching(/: Today\?$/)]);
});

test("an empty list is told once it is in sight, and the name of who logs out goes from the page's title", async ({
  page,
  start,
}) => {
  await start({ as: "buyer" });
  const name = await page.title();
  await tab(page, "Account").press("Enter");
  for (const place of [/^Delivery Orders/, /^Selling Orders/]) {
    await tabTo(page, place);
    await page.keyboard.press("Enter");
    await expect(page.locator(":focus")).toHaveRole("heading");
  }
  const none = (orders: string) => `You don’t have any ${orders} orders!`;
  await expect.poll(() => heard(page)).toEqual([none("active")]);
  await tabTo(page, /^Active$/i);
  await page.keyboard.press("ArrowRight");
  await expect.poll(() => heard(page)).toEqual([none("active"), none("archived")]);

  await page.keyboard.press("Escape");
  await page.keyboard.press("Escape");
  await tabTo(page, /^Logout$/);
  await page.keyboard.press("Enter");
  await tabTo(page, /^Confirm$/);
  await page.keyboard.press("Enter");
  await expect(tab(page, "Home")).toBeVisible();
  await expect(page).toHaveTitle(name);
});

test("what opens above a screen closes by Escape and with its screen, and gives the focus back", async ({
  page,
  sandbox,
  start,
}) => {
  const focused = page.locator(":focus");
  await start({ as: "buyer", link: `/profile/${findPerson(sandbox, "seller").externalID}` });
  const openMenu = async () => {
    await shown(page, "menuMoreTrigger").press("Enter");
    await tabTo(page, /^Block user$/);
    await page.keyboard.press("Enter");
  };
  await openMenu();
  await expect(focused).toHaveText("No");
  await page.keyboard.press("Escape");
  await expect(page.getByRole("alertdialog")).toHaveCount(0);
  await expect(focused).toHaveAccessibleName("More options");
  await openMenu();
  await tabTo(page, /^Yes$/);
  await page.keyboard.press("Enter");
  await expect(focused).toHaveAccessibleName("More options");

  await follow(page, "/");
  await tab(page, "Home").click();
  await page.getByText("What are you looking for?").click();
  await expect(focused).toHaveRole("combobox");
  await page.keyboard.type("ipho");
  await expect(focused).toHaveAttribute("aria-expanded", "true");
  await follow(page, "/editProfile/info");
  const gender = page.getByRole("combobox", { name: "Gender" });
  await gender.press("Enter");
  await expect(focused).toHaveRole("option");
  await page.keyboard.press("Escape");
  await expect(gender).toBeFocused();
  await gender.press("Enter");
  await follow(page, "/wallet");
  await expect(page).toHaveTitle(/Wallet/);
  await expect(page.getByRole("listbox")).toHaveCount(0);
});

test("a newcomer signs up, finds an ad and asks its seller, and hears each screen, error and success once", async ({
  page,
  sandbox,
  start,
}) => {
  test.slow();
  const focused = page.locator(":focus");
  const go = async (name: RegExp) => {
    await tabTo(page, name);
    await page.keyboard.press("Enter");
  };
  await start({ device: { permissions: { notifications: "granted" } } });
  await go(/Create an account$/);
  await expectScreen(page, "Create a new Vendoro account");
  await go(/^Join with Email$/);
  await expect(focused).toHaveAccessibleName("Email");
  await page.keyboard.type("lina");
  await expect.poll(() => heard(page)).toEqual(["Create account with Email", "This email is not valid"]);
  await page.keyboard.type("@example.com");
  await page.keyboard.press("Enter");
  await expect(focused).toHaveAccessibleName("Password");
  await page.keyboard.type("Lina_2026");
  await tabTo(page, /^Confirm Password$/);
  await page.keyboard.type("Lina_2026");
  await page.keyboard.press("Enter");
  await expect(focused).toHaveAccessibleName("Confirmation code");
  await page.keyboard.type(await readCode(sandbox, "lina@example.com"));
  await page.keyboard.press("Enter");
  await expect(focused).toHaveAccessibleName("Your name");
  await page.keyboard.type("Lina");
  await page.keyboard.press("Enter");
  await expect(focused).toHaveRole("dialog");
  await go(/^Maybe later$/);
  await expectScreen(page, "Home");

  await go(/^What are you looking for/);
  await expect(focused).toHaveRole("combobox");
  await page.keyboard.type("ipho");
  await expect(focused).toHaveAttribute("aria-expanded", "true");
  await page.keyboard.press("ArrowDown");
  await expect(focused).toHaveRole("option");
  await page.keyboard.press("Escape");
  await expect(focused).toHaveRole("combobox");
  await page.keyboard.press("ArrowDown");
  await page.keyboard.press("Enter");
  await expect(focused).toHaveRole("heading");
  await go(/^(Elite|FEATURED|USD)/);
  await expect(page).toHaveTitle(/iPhone.* – Vendoro$/);
  await go(/^Chat$/);
  await go(/^Continue to chat$/);
  await tabTo(page, /^Type a message$/);
  await page.keyboard.type("Is the battery good?");
  await go(/^Send$/);
  await expect.poll(() => heard(page)).toContain("Sent: Is the battery good?");
  const all = await heard(page);
  expect(new Set(all).size).toBe(all.length);
});
