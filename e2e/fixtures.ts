import { join } from "node:path";
import { type BrowserContext, test as base, expect, type Page } from "@playwright/test";
import { serveBuild } from "../sandbox/page.ts";
import { type RunningSandbox, startSandbox } from "../sandbox/server.ts";
import { type StartOptions, startApp } from "./startApp";

/** The folder of the finished browser build. */
export const BUILD = process.env.APP_BUILD ?? join(import.meta.dirname, "..", "build", "web");

const servePage = serveBuild(BUILD);

type Start = (options?: StartOptions) => Promise<Page>;

interface Fixtures {
  /** A marketplace of this journey's own, with the finished build of the app in front of it. */
  sandbox: RunningSandbox;
  /** Errors in `page` that nobody caught. A journey that means to cause some takes them out. */
  uncaught: string[];
  /** Starts the app in `page`. */
  start: Start;
  /** Starts the app on a further phone, in the same marketplace. */
  startAnother: Start;
}

export const test = base.extend<Fixtures>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the names of fixtures from this pattern.
  sandbox: async ({}, use) => {
    const sandbox = await startSandbox({ page: () => servePage });
    await use(sandbox);
    await sandbox.close();
  },
  baseURL: ({ sandbox }, use) => use(sandbox.origin),
  // biome-ignore lint/correctness/noEmptyPattern: as above.
  uncaught: ({}, use) => use([]),
  page: async ({ page, uncaught }, use) => {
    page.on("pageerror", (error) => uncaught.push(String(error)));
    const refusals: string[] = [];
    page.on("console", (message) => {
      if (message.text().includes("Content Security Policy")) {
        refusals.push(message.text());
      }
    });
    await use(page);
    expect(refusals, "The page's policy allows all that the app does").toEqual([]);
    expect(uncaught, "The app catches its errors").toEqual([]);
  },
  start: ({ page, sandbox }, use) => use((options) => startApp(page, sandbox, options)),
  startAnother: async ({ browser, sandbox }, use) => {
    const phones: BrowserContext[] = [];
    await use(async (options) => {
      const phone = await browser.newContext();
      phones.push(phone);
      return startApp(await phone.newPage(), sandbox, options);
    });
    await Promise.all(phones.map((phone) => phone.close()));
  },
});

export { findPerson, switchFlags } from "../sandbox/testing.ts";
export { button, follow, pullDown, tab } from "./helpers";
export { LOOKS } from "./startApp";
export { expect };
