import type { Page } from "@playwright/test";
import type { RunningSandbox } from "../../sandbox/server.ts";
import { expect, findPerson, test } from "../fixtures";

/** Longer than an answer counts as fresh. */
const A_WHILE = 5_500;

interface Case {
  record: string;
  link: (sandbox: RunningSandbox) => string;
  before: string | RegExp;
  /** What another device or the other party does meanwhile. */
  change: (sandbox: RunningSandbox) => unknown;
  after: string | RegExp;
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

const seconds = () => Math.floor(Date.now() / 1000) + 1;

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
    record: "saved searches",
    link: () => "/savedsearches",
    before: /Beirut|Lebanon/,
    change: ({ store }) => store.savedSearches.all().forEach(({ id }) => void store.savedSearches.remove(id)),
    after: "You don't have any saved searches yet",
  },
  {
    record: "purchases",
    link: () => "/myorders",
    before: /featured ads for/,
    change: ({ store }) => store.purchases.all().forEach(({ id }) => void store.purchases.remove(id)),
    after: "You don't have any active orders.",
  },
];

const leaveAndReturn = (page: Page) =>
  page.evaluate(() => {
    window.device.setAppState("background");
    window.device.setAppState("active");
  });

for (const { record, link, before, change, after } of CASES) {
  test(`coming back shows what changed elsewhere: ${record}`, async ({ page, sandbox, start }) => {
    await start({ as: "seller", link: link(sandbox) });
    await expect(page.getByText(before).filter({ visible: true }).first()).toBeVisible();
    change(sandbox);
    await page.waitForTimeout(A_WHILE);
    await leaveAndReturn(page);
    await expect(page.getByText(after, { exact: true }).filter({ visible: true }).first()).toBeVisible();
  });
}
