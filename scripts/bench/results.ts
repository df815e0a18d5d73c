/*
 * Measures a category's results from the first cards to the end of the list. The category is
 * opened and timed, the heap is read and the watchers are set, and then the list is scrolled until
 * it stands still. On the way, searches, mounted cards and long tasks are counted, and the heap is
 * read again at the end.
 */
import type { Browser, Page } from "@playwright/test";
import { shown } from "../../e2e/helpers.ts";
import type { RunningSandbox } from "../../sandbox/server.ts";
import { print } from "./print.ts";
import { openHome, timePress, watchLongTasks } from "./watch.ts";

const CARD = "[data-testid=adListItem]";
const LIST = "[data-testid=recyclerList]";

async function readMegabytes(page: Page): Promise<number> {
  const session = await page.context().newCDPSession(page);
  // Without this, garbage that is yet to be collected would count as memory gained.
  await session.send("HeapProfiler.collectGarbage");
  return (await session.send("Runtime.getHeapUsage")).usedSize / 1e6;
}

/** Scrolls until the list has not moved for a while, and answers the most cards that were mounted at once. */
async function scrollToEnd(page: Page): Promise<number> {
  let mounted = 0;
  let reached = -1;
  let movedAt = performance.now();
  await page.locator(LIST).hover();
  // Three seconds without progress end the loop, which gives a further page time to load.
  while (performance.now() - movedAt < 3000) {
    await page.mouse.wheel(0, 400);
    const offset = await page
      .locator(LIST)
      .evaluate(
        (list) => new Promise<number>((resolve) => requestAnimationFrame(() => resolve(list.scrollTop))),
      );
    mounted = Math.max(mounted, await page.locator(LIST).locator(CARD).count());
    // Only a new furthest offset counts as movement, so a list that jumps back and forth cannot
    // keep the loop going.
    if (offset > reached) {
      [reached, movedAt] = [offset, performance.now()];
    }
  }
  return mounted;
}

/** Opens the category with the most ads and scrolls through every page that a search may turn. */
export async function measureResults(browser: Browser, sandbox: RunningSandbox): Promise<void> {
  const page = await openHome(browser, sandbox);
  await shown(page, "categoryName-mobile-phones-accessories").click();
  await page.waitForTimeout(700);
  const firstCards = await timePress(shown(page, "categoryName-mobile-phones"), `${LIST} ${CARD}`);
  print("From a category to its first cards", firstCards, " ms", 300);
  const memoryBefore = await readMegabytes(page);
  const readLongTasks = await watchLongTasks(page);
  // Counted from here on, so the search for the first cards is left out.
  let searches = 0;
  page.on("request", (request) => {
    searches += Number(request.url().includes("_msearch"));
  });
  const mounted = await scrollToEnd(page);
  print("Searches while scrolling the results", searches);
  print("Cards mounted at once, at most", mounted, "", 50);
  print("Tasks over 50 ms while scrolling the results", (await readLongTasks()).length, "", 0);
  print("Memory gained with all pages", (await readMegabytes(page)) - memoryBefore, " MB");
  await page.close();
}
