import { join } from "node:path";
import { type Browser, chromium, type Page } from "@playwright/test";
import { serveBuild } from "../../sandbox/page.ts";
import { startSandbox } from "../../sandbox/server.ts";

const RUNS = 5;
const phone = { viewport: { width: 390, height: 844 }, hasTouch: true };

const median = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;
const print = (name: string, value: string, limit: string) =>
  console.log(`${name.padEnd(44)}${value.padStart(10)}   (limit ${limit})`);

/** Milliseconds from the request of the page to a screen that can be used. */
async function openApp(page: Page, address: string): Promise<number> {
  await page.goto(address, { waitUntil: "commit" });
  await page.getByTestId("loginWithEmail").or(page.getByRole("tablist")).first().waitFor();
  return page.evaluate(() => performance.now());
}

async function measureStart(browser: Browser, address: string) {
  const cold: number[] = [];
  const warm: number[] = [];
  for (let run = 0; run < RUNS; run += 1) {
    const context = await browser.newContext(phone);
    const page = await context.newPage();
    cold.push(await openApp(page, address));
    warm.push(await openApp(page, address));
    await context.close();
  }
  print("First screen, cold start", `${Math.round(median(cold))} ms`, "1000 ms");
  print("First screen, second start", `${Math.round(median(warm))} ms`, "1000 ms");
}

async function measureScripts(browser: Browser, address: string) {
  const page = await browser.newPage(phone);
  await openApp(page, address);
  const bytes = await page.evaluate(() =>
    performance
      .getEntriesByType("resource")
      .filter((entry): entry is PerformanceResourceTiming => entry.name.endsWith(".js"))
      .reduce((sum, entry) => sum + entry.encodedBodySize, 0),
  );
  print("Script before the first screen, compressed", `${Math.round(bytes / 1024)} KB`, "500 KB");
  await page.close();
}

const sandbox = await startSandbox({ page: () => serveBuild(join(import.meta.dirname, "../../build/web")) });
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
await measureStart(browser, sandbox.origin);
await measureScripts(browser, sandbox.origin);
await browser.close();
await sandbox.close();
