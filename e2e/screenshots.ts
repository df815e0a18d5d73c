import { execFileSync } from "node:child_process";
import { join } from "node:path";
import { chromium, type Page } from "@playwright/test";
import config from "../playwright.config.ts";
import { serveBuild } from "../sandbox/page.ts";
import { type RunningSandbox, startSandbox } from "../sandbox/server.ts";
import { LOOKS, type StartOptions, startApp } from "./startApp";

export { findPerson } from "../sandbox/testing.ts";
export { button, follow, tab } from "./helpers";

type LookName = keyof typeof LOOKS;

interface Tour {
  page: Page;
  sandbox: RunningSandbox;
  look: LookName;
  /** Saves the page as "<name>-<look>.png" once it has had a moment to settle. */
  shot(name: string): Promise<void>;
}

interface TourOptions extends StartOptions {
  folder: string;
  looks?: readonly LookName[];
}

const root = join(import.meta.dirname, "..");
const TIME_TO_SETTLE = 700;

/** For scripts: builds the app if need be and walks through it once in each look, each time on fresh data. */
export async function takeScreenshots(
  { folder, looks = ["english", "arabicDark", "arabicLargest"], ...options }: TourOptions,
  walk: (tour: Tour) => Promise<void>,
): Promise<void> {
  execFileSync("node", [join(root, "scripts", "build.mjs")], { stdio: "inherit" });
  const { launchOptions, viewport, hasTouch, locale, timezoneId, permissions, geolocation } =
    config.use ?? {};
  const browser = await chromium.launch(launchOptions);
  const servePage = serveBuild(join(root, "build", "web"));

  for (const look of looks) {
    const sandbox = await startSandbox({ page: () => servePage });
    const phone = await browser.newContext({
      viewport,
      hasTouch,
      locale,
      timezoneId,
      permissions,
      geolocation,
      baseURL: sandbox.origin,
    });
    const page = await phone.newPage();
    page.setDefaultTimeout(15_000);
    page.on("pageerror", (error) => console.error(`${look}: uncaught`, error));
    const shot = async (name: string) => {
      const path = join(folder, `${name}-${look}.png`);
      await page.waitForTimeout(TIME_TO_SETTLE);
      await page.screenshot({ path });
      console.log(path);
    };
    try {
      await startApp(page, sandbox, { ...LOOKS[look], ...options });
      await walk({ page, sandbox, look, shot });
    } catch (error) {
      console.error(`${look}:`, error);
      process.exitCode = 1;
      await shot("failed");
    }
    await phone.close();
    await sandbox.close();
  }
  await browser.close();
}
