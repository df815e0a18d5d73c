import { join } from "node:path";
import { test as base } from "@playwright/test";
import { serveBuild } from "../sandbox/page.ts";
import { type RunningSandbox, startSandbox } from "../sandbox/server.ts";

const build = process.env.APP_BUILD ?? join(import.meta.dirname, "..", "build", "web");

/**
 * Each worker has a marketplace of its own, with the finished build of the app in front of it. Its data stays from test
 * to test: whoever changes a password or closes an account takes a person that no other test signs in as.
 */
export const test = base.extend<{ calmAfterwards: undefined }, { sandbox: RunningSandbox }>({
  sandbox: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the names of fixtures from this pattern.
    async ({}, use) => {
      const sandbox = await startSandbox({ page: () => serveBuild(build) });
      await use(sandbox);
      await sandbox.close();
    },
    { scope: "worker" },
  ],
  calmAfterwards: [
    async ({ sandbox }, use) => {
      await use(undefined);
      sandbox.switches.reset();
      sandbox.search.calm();
    },
    { auto: true },
  ],
  baseURL: async ({ sandbox }, use) => use(sandbox.origin),
});

export { expect } from "@playwright/test";
