import type { Page } from "@playwright/test";
import { shown } from "../../e2e/helpers.ts";
import type { StartOptions } from "../../e2e/startApp.ts";
import type { RunningSandbox } from "../../sandbox/server.ts";
import { findPerson } from "../../sandbox/testing.ts";

export interface Screen {
  start?: StartOptions | ((sandbox: RunningSandbox) => StartOptions);
  /** What a person presses after the start, by test identifier. */
  presses?: readonly string[];
}

const protool = { as: "agencyOwner", flags: { EnableProtool: true } } as const;

/** Every screen that lists something, and how it is reached. */
export const SCREENS: Readonly<Record<string, Screen>> = {
  home: { start: { as: "buyer" } },
  results: { start: { link: "/en/vehicles/cars-for-sale/" } },
  property: { start: { link: "/realestate/" } },
  ad: {
    start: ({ store }) => {
      const ad = store.ads.find(({ state, agencyExternalID }) => state === "active" && !agencyExternalID);
      return { as: "buyer", link: `/en/ad/x-ID${ad?.externalID}.html` };
    },
  },
  seller: { start: (sandbox) => ({ link: `/profile/${findPerson(sandbox, "seller").externalID}` }) },
  agency: { start: { link: "/en/companies/501" } },
  favorites: { start: { as: "buyer", link: "/myfavorites" } },
  savedSearches: { start: { as: "buyer", link: "/savedsearches" } },
  notifications: { start: { as: "seller" }, presses: ["openNotificationsButton"] },
  myAds: { start: { as: "seller", link: "/myads" } },
  account: { start: { as: "seller", link: "/myaccount" } },
  orders: { start: { as: "seller", link: "/myorders" } },
  payments: { start: { as: "seller", link: "/myorders/payments" } },
  packages: {
    start: (sandbox) => {
      const { externalID } = findPerson(sandbox, "seller");
      const ad = sandbox.store.ads.find((one) => one.userExternalID === externalID && one.state === "active");
      return { as: "seller", link: `/payments/choosePackage/single/${ad?.externalID}` };
    },
  },
  wallet: { start: { as: "seller", link: "/wallet" } },
  buying: { start: { as: "buyer", link: "/en/myorders/buying/active" } },
  selling: { start: { as: "seller", link: "/en/myorders/selling/active" } },
  billing: { start: { as: "seller", link: "/en/myorders/addresses" } },
  addresses: {
    start: { as: "buyer", link: "/myaccount" },
    presses: ["settingsSectionRow", "addressInformation"],
  },
  chats: { start: { as: "seller", link: "/chat" } },
  room: {
    start: (sandbox) => {
      const me = findPerson(sandbox, "seller").externalID;
      const room = sandbox.chat.archive.roomsOf(me)[0];
      const other = room?.members.find(({ userXID }) => userXID !== me)?.userXID;
      return { as: "seller", link: `/chat/user/${other}/${room?.adXID}` };
    },
    presses: ["continueToChatButton"],
  },
  categories: { start: { as: "buyer" }, presses: ["seeAllCategoriesLabel"] },
  agents: { start: { ...protool, link: "/en/agencyPortal/agents" } },
  agencyAds: { start: protool, presses: ["protool", "myAds"] },
  leads: { start: protool, presses: ["protool", "leads"] },
  credits: { start: protool, presses: ["protool", "packages"] },
};

export async function reach(page: Page, { presses = [] }: Screen): Promise<void> {
  for (const testID of presses) {
    await shown(page, testID).click();
  }
}
