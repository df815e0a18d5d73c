import type { Locator, Page } from "@playwright/test";
import type { UserSettings } from "src/domain";
import type { RunningSandbox } from "../../sandbox/server.ts";
import type { Person } from "../../sandbox/testing.ts";
import { openAccount } from "../account/steps";
import { findDeal, passTips } from "../chat/room";
import { button, expect, findPerson, test } from "../fixtures";
import { leaveAndReturn, readAtRest, shown } from "../helpers";
import { giveAd } from "../posting/seller";
import { enter } from "../protool/tool";
import type { StartOptions } from "../startApp";

type Sight = string | RegExp | ((page: Page) => Locator);

interface Case {
  record: string;
  as?: Person;
  flags?: StartOptions["flags"];
  link?: (sandbox: RunningSandbox) => string;
  /** Where no link leads. */
  open?: (page: Page) => Promise<unknown>;
  before: Sight;
  /** What another device or the other party does meanwhile. */
  change: (sandbox: RunningSandbox) => unknown;
  after: Sight;
}

const sellerOf = (sandbox: RunningSandbox) => findPerson(sandbox, "seller").externalID;

function plainAd({ store }: RunningSandbox, isOwn: boolean, seller: string) {
  const ad = store.ads.find(
    ({ userExternalID, state, extraFields }) =>
      (userExternalID === seller) === isOwn && state === "active" && Number(extraFields.price) > 0,
  );
  if (!ad) {
    throw new Error("There is no such ad");
  }
  return ad;
}

const firstHeart = (page: Page) => page.getByTestId("favoritesIcon").first();

const seconds = () => Math.floor(Date.now() / 1000) + 1;

const fillWallet = (sandbox: RunningSandbox) =>
  sandbox.store.profiles.update(sellerOf(sandbox), {
    wallet: [{ value: 123, expiresAt: seconds() + 86_400 }],
  });

const verifyBuyer = (sandbox: RunningSandbox) =>
  sandbox.store.profiles.update(findPerson(sandbox, "buyer").externalID, {
    verification: { status: "approved" },
  });

const CASES: Case[] = [
  {
    record: "the price of somebody's ad",
    link: (sandbox) => `/en/ad/x-ID${plainAd(sandbox, false, sellerOf(sandbox)).externalID}.html`,
    before: /^USD /,
    change: (sandbox) => {
      const { externalID, extraFields } = plainAd(sandbox, false, sellerOf(sandbox));
      sandbox.store.ads.update(externalID, {
        extraFields: { ...extraFields, price: 7_654 },
        updatedAt: seconds(),
      });
    },
    after: "USD 7,654",
  },
  {
    record: "one's own ad that was rejected",
    link: (sandbox) => `/en/myads?filter=q_eq_${plainAd(sandbox, true, sellerOf(sandbox)).externalID}`,
    before: "Active",
    change: (sandbox) =>
      sandbox.store.ads.update(plainAd(sandbox, true, sellerOf(sandbox)).externalID, {
        state: "rejected",
        updatedAt: seconds(),
      }),
    after: "Rejected",
  },
  {
    record: "favourites",
    link: () => "/myfavorites",
    before: /^USD /,
    change: (sandbox) => sandbox.store.profiles.update(sellerOf(sandbox), { favorites: [] }),
    after: "You haven't liked anything yet.",
  },
  {
    record: "the heart on an ad's page",
    link: (sandbox) => `/en/ad/x-ID${plainAd(sandbox, false, sellerOf(sandbox)).externalID}.html`,
    before: (page) => button(page, "Add to favorites").first(),
    change: (sandbox) =>
      sandbox.store.profiles.update(sellerOf(sandbox), {
        favorites: [plainAd(sandbox, false, sellerOf(sandbox)).externalID],
      }),
    after: (page) => button(page, "Remove from favorites").first(),
  },
  {
    record: "the hearts on the home page",
    as: "buyer",
    before: (page) => firstHeart(page).and(button(page, "Add to favorites")),
    change: (sandbox) =>
      sandbox.store.profiles.update(findPerson(sandbox, "buyer").externalID, {
        favorites: sandbox.store.ads
          .filter(({ state }) => state === "active")
          .map(({ externalID }) => externalID),
      }),
    after: (page) => firstHeart(page).and(button(page, "Remove from favorites")),
  },
  {
    record: "saved searches",
    link: () => "/savedsearches",
    before: /Beirut|Lebanon/,
    change: ({ store }) => store.savedSearches.all().forEach(({ id }) => void store.savedSearches.remove(id)),
    after: "You don't have any saved searches yet",
  },
  {
    record: "whether the shown search is saved",
    link: () => "/en/pets/",
    open: (page) => button(page, "Save").click(),
    before: "Saved",
    change: ({ store }) => store.savedSearches.all().forEach(({ id }) => void store.savedSearches.remove(id)),
    after: "Save",
  },
  {
    record: "purchases",
    link: () => "/myorders",
    before: /featured ads for/,
    change: ({ store }) => store.purchases.all().forEach(({ id }) => void store.purchases.remove(id)),
    after: "You don't have any active orders.",
  },
  {
    record: "one's settings",
    link: () => "/settings/notifications",
    before: (page) => page.getByRole("switch", { name: /Recommendations/, checked: true }),
    change: (sandbox) => {
      const { profiles } = sandbox.store;
      const { settings } = profiles.get(sellerOf(sandbox)) ?? {};
      profiles.update(sellerOf(sandbox), {
        settings: { ...(settings as UserSettings), recommendationsNotificationsActive: false },
      });
    },
    after: (page) => page.getByRole("switch", { name: /Recommendations/, checked: false }),
  },
  {
    record: "the wallet",
    link: () => "/wallet",
    before: "Your Balance",
    change: (sandbox) => fillWallet(sandbox),
    after: "USD 123",
  },
  {
    record: "the wallet, in the account",
    open: (page) => openAccount(page),
    before: /^Balance: /,
    change: (sandbox) => fillWallet(sandbox),
    after: /^Balance: 123 /,
  },
  {
    record: "payments",
    link: () => "/myorders/payments",
    before: (page) => page.getByTestId("paymentCard"),
    change: ({ store: { orders } }) =>
      orders.all().forEach(({ externalID }) => void orders.remove(externalID)),
    after: /Haven't you tried out featured ads yet/,
  },
  {
    record: "an agency's credits",
    as: "agencyOwner",
    flags: { EnableProtool: true },
    open: (page) => enter(page, "myAds"),
    before: (page) => page.getByTestId("shrinkCreditSummary").filter({ hasText: "601" }),
    change: ({ store: { agents } }) =>
      agents.all().forEach(({ externalID }) => void agents.update(externalID, { assignedCredits: 0 })),
    after: (page) => page.getByTestId("shrinkCreditSummary").filter({ hasNotText: "601" }),
  },
  {
    record: "whether one is verified",
    as: "buyer",
    open: (page) => openAccount(page),
    before: "Verification denied",
    change: verifyBuyer,
    after: "You are a verified user.",
  },
  {
    record: "whether one is verified, in a form that asks for it",
    as: "buyer",
    link: (sandbox) => `/edit/${giveAd(sandbox, "Karim Haddad", "bedroom-furniture").externalID}`,
    open: (page) => shown(page, "submitButton").click(),
    before: "Available only for Verified Users.",
    change: verifyBuyer,
    after: /You will have to contract a delivery service provider/,
  },
  {
    record: "addresses",
    as: "buyer",
    open: (page) => openAccount(page, "settingsSectionRow", "addressInformation"),
    before: /Home/,
    change: ({ store: { addresses } }) =>
      addresses.all().forEach(({ id }) => void addresses.update(id, { name: "Moved" })),
    after: /Moved/,
  },
  {
    record: "the address that an order goes to",
    as: "buyer",
    link: (sandbox) => `/profile/${sellerOf(sandbox)}`,
    open: (page) => button(page, "Buy with delivery").first().click(),
    before: "Home",
    change: ({ store: { addresses } }) => addresses.all().forEach(({ id }) => void addresses.remove(id)),
    after: "Select address",
  },
  {
    record: "notifications",
    open: (page) => page.getByTestId("openNotificationsButton").click(),
    before: (page) => page.getByTestId("notificationsList"),
    change: ({ store: { notifications } }) =>
      notifications.all().forEach(({ id }) => {
        notifications.update(id, { text: { en: "Brand new", ar: "" } });
      }),
    after: "Brand new",
  },
  {
    record: "whether there are new notifications",
    before: (page) => page.getByRole("button", { name: "Notifications, some are new" }),
    change: ({ store: { notifications } }) =>
      notifications.all().forEach(({ id }) => void notifications.update(id, { viewedAt: seconds() })),
    after: (page) => page.getByRole("button", { name: "Notifications", exact: true }),
  },
  {
    record: "what one has ordered",
    as: "buyer",
    link: () => "/myorders/buying/active",
    before: (page) => page.getByTestId("buyerDeliveryOrderItem"),
    change: ({ store: { deliveryOrders } }) =>
      deliveryOrders
        .all()
        .forEach(({ id }) => void deliveryOrders.update(id, { status: "out_for_delivery" })),
    after: /Out for delivery/i,
  },
  {
    record: "whether one has ordered the shown ad",
    as: "buyer",
    link: (sandbox) => `/en/ad/x-ID${findDeal(sandbox).adXID}.html`,
    before: "Check your delivery",
    change: ({ store: { deliveryOrders } }) =>
      deliveryOrders.all().forEach(({ id }) => void deliveryOrders.update(id, { status: "rejected" })),
    after: "Buy with delivery",
  },
  {
    record: "what others ordered",
    link: () => "/myorders/selling/active",
    before: (page) => page.getByTestId("sellingDeliveryOrderItem"),
    change: ({ store: { deliveryOrders } }) =>
      deliveryOrders.all().forEach(({ id }) => void deliveryOrders.remove(id)),
    after: "You don’t have any active orders!",
  },
  {
    record: "a seller's profile",
    as: "buyer",
    link: (sandbox) => `/profile/${sellerOf(sandbox)}`,
    before: "Rana Khoury",
    change: (sandbox) => sandbox.store.users.update(sellerOf(sandbox), { name: "Rana Haddad" }),
    after: "Rana Haddad",
  },
  {
    record: "an ad that is being edited",
    link: (sandbox) => `/edit/${plainAd(sandbox, true, sellerOf(sandbox)).externalID}`,
    before: (page) => page.getByLabel("Ad title *"),
    change: (sandbox) =>
      sandbox.store.ads.update(plainAd(sandbox, true, sellerOf(sandbox)).externalID, {
        title: { en: "Named elsewhere", ar: "Named elsewhere" },
        updatedAt: seconds(),
      }),
    after: (page) => page.locator('input[value="Named elsewhere"]'),
  },
  {
    record: "the ad of a conversation",
    as: "buyer",
    link: (sandbox) => `/chat/user/${sellerOf(sandbox)}/${findDeal(sandbox).adXID}`,
    open: passTips,
    before: (page) => page.getByTestId("goToAdDetails"),
    change: (sandbox) => {
      const { externalID, extraFields } = sandbox.store.ads.get(findDeal(sandbox).adXID) ?? {};
      sandbox.store.ads.update(externalID ?? "", {
        extraFields: { ...extraFields, price: 7_654 },
        updatedAt: seconds(),
      });
    },
    after: "USD 7,654",
  },
  {
    record: "how an agency spent its credits",
    as: "agencyOwner",
    flags: { EnableProtool: true },
    open: (page) => enter(page, "packages"),
    before: (page) => page.getByTestId("breakdownTotal").filter({ hasText: "279" }),
    change: ({ store: { creditUses } }) => creditUses.all().forEach(({ id }) => void creditUses.remove(id)),
    after: (page) => page.getByTestId("breakdownTotal").filter({ hasText: /Breakdown\s*0$/ }),
  },
  {
    record: "an agency's ads",
    as: "agencyOwner",
    flags: { EnableProtool: true },
    open: (page) => enter(page, "myAds"),
    before: (page) => page.getByTestId("adListItem"),
    change: ({ store: { ads } }) =>
      ads.all().forEach(({ externalID }) => {
        ads.update(externalID, { title: { en: "Named elsewhere", ar: "" }, updatedAt: seconds() });
      }),
    after: "Named elsewhere",
  },
  {
    record: "the leads on an ad's page in the business tool",
    as: "agencyOwner",
    flags: { EnableProtool: true },
    open: async (page) => {
      await enter(page, "myAds");
      await page.getByTestId("proToolAdsList").getByTestId("adTitle").first().click();
    },
    before: (page) => page.getByTestId("leadEntry").filter({ hasText: /[1-9]/ }),
    change: ({ store: { leads } }) => leads.all().forEach(({ id }) => void leads.remove(id)),
    after: (page) => page.getByTestId("protoolAdDetails").filter({ hasText: /Phone0Chat0/ }),
  },
  {
    record: "an agency's agents",
    as: "agencyOwner",
    flags: { EnableProtool: true },
    link: () => "/agencyPortal/agents",
    before: "Rita Fares",
    change: ({ store: { agents } }) =>
      agents.all().forEach(({ externalID }) => {
        agents.update(externalID, { name: { en: "Rita Married", ar: "" } });
      }),
    after: "Rita Married",
  },
];

const find = (page: Page, sight: Sight, exact = false) =>
  (typeof sight === "function" ? sight(page) : page.getByText(sight, { exact }))
    .filter({ visible: true })
    .first();

for (const { record, as = "seller", flags, link, open, before, change, after } of CASES) {
  test(`coming back shows what changed elsewhere: ${record}`, async ({ page, sandbox, start }) => {
    await start({ as, flags, link: link?.(sandbox) });
    await open?.(page);
    await expect(find(page, before)).toBeVisible();
    // What is on its way now would bring the change without a return.
    await readAtRest(async () => sandbox.requests.list().length);
    change(sandbox);
    await leaveAndReturn(page);
    await expect(find(page, after, true)).toBeVisible();
  });
}
