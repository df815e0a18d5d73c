/*
 * Runs the measurements named on the command line, or all of them, with one sandbox and one
 * browser. The empty page is built first; it and the app's build are then served through the start
 * clock, which steps in while it times a start. The measurements run one after another in the
 * order of the table, on the same sandbox data. Figures over their limits gather in a shared list,
 * which is printed last and makes the process end with code 1.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { availableParallelism, loadavg, tmpdir } from "node:os";
import { join } from "node:path";
import { type Browser, chromium } from "@playwright/test";
import { build } from "vite";
import { serveBuild } from "../../sandbox/page.ts";
import { type RunningSandbox, startSandbox } from "../../sandbox/server.ts";
import config from "../../vite.config.ts";
import { findChromium } from "../lib/chromium.mjs";
import { measureAdPage } from "./adPage.ts";
import { measureChatClient } from "./chatClient.ts";
import { measureChatRoom } from "./chatRoom.ts";
import { measurePosting } from "./posting.ts";
import { missed } from "./print.ts";
import { measureResults } from "./results.ts";
import { measureScreenChanges } from "./screenChanges.ts";
import { measureScrolling } from "./scrolling.ts";
import { measureStart } from "./start.ts";
import { createStartClock } from "./startClock.ts";
import { measureWidgets } from "./widgets.ts";

const MEASUREMENTS = {
  // The clock is made further down, which works because this function reads it only when it is
  // called.
  start: (_browser: Browser, sandbox: RunningSandbox) => measureStart(sandbox, clock),
  screens: measureScreenChanges,
  scrolling: measureScrolling,
  widgets: measureWidgets,
  ad: measureAdPage,
  results: measureResults,
  posting: measurePosting,
  room: measureChatRoom,
  chat: (_browser: Browser, sandbox: RunningSandbox) => measureChatClient(sandbox),
};

const chosen = process.argv.slice(2);
// Looks at own keys only, so that "toString" is refused like other unknown names.
if (chosen.some((name) => !Object.hasOwn(MEASUREMENTS, name))) {
  console.error(`Name any of: ${Object.keys(MEASUREMENTS).join(", ")}; or none, for all.`);
  process.exit(1);
}

/** Builds the page that the app's start is compared with, by the app's own settings. */
async function buildEmptyPage(outDir: string): Promise<void> {
  const input = join(import.meta.dirname, "empty.html");
  // The inner options are spread as well, so that only the input and the output folder differ from
  // the app's build.
  const options = { ...config.build, outDir, rolldownOptions: { ...config.build?.rolldownOptions, input } };
  await build({ ...config, configFile: false, logLevel: "error", build: options });
}

const [load = 0] = loadavg();
// With 8 processors, the warning comes at a load above 2.
if (load > availableParallelism() / 4) {
  console.warn(
    `This machine is busy (load ${load.toFixed(1)}), which makes everything look slower than it is.`,
  );
}
const emptyPage = mkdtempSync(join(tmpdir(), "bench-"));
await buildEmptyPage(emptyPage);
const pages = [process.env.APP_BUILD ?? join(import.meta.dirname, "../../build/web"), emptyPage].map(
  (folder) => serveBuild(folder),
);
/**
 * The app's build is asked first, then the empty page; the first to return true has answered the
 * request.
 */
const clock = createStartClock(async (request, response) => {
  for (const answer of pages) {
    if (await answer(request, response)) {
      return true;
    }
  }
  return false;
});
const sandbox = await startSandbox({ page: () => clock.answer });
const browser = await chromium.launch({ executablePath: findChromium() });
try {
  for (const [name, measure] of Object.entries(MEASUREMENTS)) {
    if (chosen.length === 0 || chosen.includes(name)) {
      await measure(browser, sandbox);
    }
  }
} finally {
  await browser.close();
  await sandbox.close();
  rmSync(emptyPage, { recursive: true });
}
if (missed.length > 0) {
  console.error(`\nOver their limits:\n${missed.join("\n")}`);
  // Sets the code without ending the process at once, so that pending output is still written.
  process.exitCode = 1;
}
