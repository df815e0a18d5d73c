import type { Browser, Page } from "@playwright/test";
import { signIn } from "../../e2e/signIn.ts";
import type { RunningSandbox } from "../../sandbox/server.ts";
import { median, phone, print } from "./print.ts";

const RUNS = 9;

/** Notes in the page itself when the screen has been drawn: asking from outside would take its own time. */
const watchFor = (selector: string) => `{
  const look = () => {
    if (document.querySelector(${JSON.stringify(selector)})) {
      requestAnimationFrame(() => { window.drawnAt = performance.now(); });
    } else {
      requestAnimationFrame(look);
    }
  };
  look();
}`;

async function open(page: Page, address: string): Promise<number> {
  await page.goto(address, { waitUntil: "commit" });
  const drawnAt = await page.waitForFunction(() => (window as { drawnAt?: number }).drawnAt);
  return Number(await drawnAt.jsonValue());
}

interface Start {
  address: string;
  /** What is only there on the awaited screen. */
  selector: string;
  prepare?: (page: Page) => Promise<unknown>;
}

/** Milliseconds from the request of the page to its first screen: for a new browser, and once everything is kept there. */
async function measureOnce(browser: Browser, { address, selector, prepare }: Start) {
  const context = await browser.newContext(phone);
  const page = await context.newPage();
  await prepare?.(page);
  await page.addInitScript({ content: watchFor(selector) });
  const first = await open(page, address);
  // Browsers keep compiled scripts from their second use on.
  await open(page, address);
  const second = await open(page, address);
  await context.close();
  return { first, second };
}

/** Takes turns, so that other work on the machine slows all of them alike. */
async function measure<Name extends string>(browser: Browser, starts: Record<Name, Start>) {
  const names = Object.keys(starts) as Name[];
  const runs: Awaited<ReturnType<typeof measureOnce>>[][] = names.map(() => []);
  for (let run = 0; run <= RUNS; run += 1) {
    for (const [index, name] of names.entries()) {
      const times = await measureOnce(browser, starts[name]);
      // The server compresses each file when it is first asked for.
      if (run > 0) {
        runs[index]?.push(times);
      }
    }
  }
  const medians = names.map((name, index) => {
    const times = runs[index] ?? [];
    return [
      name,
      { first: median(times.map(({ first }) => first)), second: median(times.map(({ second }) => second)) },
    ];
  });
  return Object.fromEntries(medians) as Record<Name, { first: number; second: number }>;
}

async function measureScripts(browser: Browser, { address, selector, prepare }: Start): Promise<number> {
  const page = await browser.newPage(phone);
  await prepare?.(page);
  await page.addInitScript({ content: watchFor(selector) });
  const drawnAt = await open(page, address);
  const bytes = await page.evaluate((end) => {
    const files = performance.getEntriesByType("resource") as PerformanceResourceTiming[];
    return files
      .filter(({ name, startTime }) => name.endsWith(".js") && startTime < end)
      .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
  }, drawnAt);
  await page.close();
  return bytes;
}

/** A processor four times slower, on a line of 10 Mbit/s and 80 ms. */
async function slowDown(page: Page): Promise<void> {
  const tools = await page.context().newCDPSession(page);
  await tools.send("Emulation.setCPUThrottlingRate", { rate: 4 });
  await tools.send("Network.enable");
  await tools.send("Network.emulateNetworkConditions", {
    offline: false,
    latency: 80,
    downloadThroughput: 10e6 / 8,
    uploadThroughput: 10e6 / 8,
  });
}

const LOGIN = "[data-testid=loginButtonEmail]";
const HOME = "[data-testid=feedSection]";

export async function measureStart(browser: Browser, sandbox: RunningSandbox): Promise<void> {
  const { origin } = sandbox;
  const { empty, ...starts } = await measure(browser, {
    empty: { address: `${origin}/scripts/bench/empty.html`, selector: "[role=heading]" },
    "signed out": { address: origin, selector: LOGIN },
    "signed in": { address: origin, selector: HOME, prepare: (page) => signIn(page, sandbox) },
  });
  for (const [name, { first, second }] of Object.entries(starts)) {
    print(`First screen, ${name}`, first, " ms", 1000);
    print(`Second start, ${name}`, second, " ms");
    print("  more than an empty page", second - empty.second, " ms", 200);
  }
  const bytes = await measureScripts(browser, { address: origin, selector: LOGIN });
  print("Script before the first screen, compressed", bytes / 1024, " KB", 500);
  const homeBytes = await measureScripts(browser, {
    address: origin,
    selector: HOME,
    prepare: (page) => signIn(page, sandbox),
  });
  print("Script before the home tab's feed, compressed", homeBytes / 1024, " KB", 500);
  const slow = await measureOnce(browser, {
    address: origin,
    selector: HOME,
    prepare: (page) => signIn(page, sandbox).then(() => slowDown(page)),
  });
  print("Home tab's feed on a slow phone and line", slow.first, " ms", 2500);
}
