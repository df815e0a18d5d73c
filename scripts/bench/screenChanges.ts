/*
 * Times the changes between the app's main screens. A table says what to press and what to wait
 * for, and it is walked through five times on one page. Each step starts on the screen where the
 * one before ended, and the last leads home, where the next round begins; so the order of the
 * table matters.
 */
import type { Browser, Page } from "@playwright/test";
import { shown, tab } from "../../e2e/helpers.ts";
import type { RunningSandbox } from "../../sandbox/server.ts";
import { median, print } from "./print.ts";
import { openHome, timePress } from "./watch.ts";

const ROUNDS = 5;
/** Milliseconds between two presses. */
const PAUSE = 700;

const ACCOUNT = "[data-testid=editProfileButton]";

/** Once around the app: what is pressed, and what only the next screen shows. */
const ROUND = [
  {
    to: "the inbox",
    // The inbox is known by a tab in a tab list other than the one that holds the home tab.
    press: (page: Page) => tab(page, "Chats"),
    awaited: "[role=tablist]:not(:has([data-testid=home])) [role=tab]",
  },
  { to: "my ads", press: (page: Page) => tab(page, "My Ads"), awaited: "[data-testid=FiltersListHeader]" },
  { to: "the account", press: (page: Page) => tab(page, "Account"), awaited: ACCOUNT },
  {
    to: "the settings",
    press: (page: Page) => page.getByText("Settings", { exact: true }),
    awaited: "[data-testid=SettingsList]",
  },
  { to: "the screen before", press: (page: Page) => shown(page, "headerBackButton"), awaited: ACCOUNT },
  { to: "the home tab", press: (page: Page) => tab(page, "Home"), awaited: "[data-testid=exploreScreen]" },
];

export async function measureScreenChanges(browser: Browser, sandbox: RunningSandbox): Promise<void> {
  const page = await openHome(browser, sandbox);
  const steps = ROUND.map((step) => ({ ...step, times: [] as number[] }));
  for (let round = 0; round < ROUNDS; round += 1) {
    for (const { press, awaited, times } of steps) {
      times.push(await timePress(press(page), awaited));
      // Lets the screen come to rest, so that the next press is not timed against the tail of this
      // change.
      await page.waitForTimeout(PAUSE);
    }
  }
  for (const { to, times } of steps) {
    print(`Screen change to ${to}`, median(times), " ms", 100);
    print("  the first time", times[0] ?? 0, " ms", 100);
  }
  await page.close();
}
