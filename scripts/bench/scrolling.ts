/*
 * Measures a long list of notifications under steady scrolling. 3000 are stored for the person who
 * has signed in, before the page goes to the app, and the list is then turned 400 times by 700 px.
 * One turn in ten reads the rows, which gives both how many different ones were seen and the most
 * that were mounted at once.
 */
import type { Browser, Page } from "@playwright/test";
import { openNotificationCentre } from "../../e2e/notifications/openCentre.ts";
import { signIn } from "../../e2e/signIn.ts";
import type { RunningSandbox } from "../../sandbox/server.ts";
import { phone, print } from "./print.ts";
import { watchLongTasks } from "./watch.ts";

const ROWS = 3000;
const TURNS = 400;
/** A few screens full. */
const MOUNTED_ROWS = 50;
const ROW = "[data-testid=notificationListItem]";

function addNotifications({ store }: RunningSandbox, userExternalID: string): void {
  // In seconds, while Date.now() gives milliseconds. Row 0 is the newest and row 2999 is 2999
  // seconds older, so no two share a time.
  const now = Date.now() / 1000;
  for (let row = 0; row < ROWS; row += 1) {
    store.notifications.put({
      id: store.nextID(),
      userExternalID,
      text: { en: `Notification ${row}`, ar: `إشعار ${row}` },
      image: null,
      url: "",
      createdAt: now - row,
      viewedAt: null,
      readAt: null,
    });
  }
}

async function scroll(page: Page): Promise<{ seen: number; mounted: number }> {
  const seen = new Set<string>();
  let mounted = 0;
  for (let turn = 0; turn < TURNS; turn += 1) {
    await page.mouse.wheel(0, 700);
    // Waits for a frame, so that the wheel does not run ahead of the drawing.
    await page.evaluate(() => new Promise(requestAnimationFrame));
    if (turn % 10 === 0) {
      const rows = await page.locator(ROW).allInnerTexts();
      mounted = Math.max(mounted, rows.length);
      for (const row of rows) {
        seen.add(row);
      }
    }
  }
  return { seen: seen.size, mounted };
}

/** Scrolls through thousands of rows that come page by page from the backend. */
export async function measureScrolling(browser: Browser, sandbox: RunningSandbox): Promise<void> {
  const page = await browser.newPage(phone);
  addNotifications(sandbox, await signIn(page, sandbox));
  await page.goto(sandbox.origin);
  await openNotificationCentre(page);
  await page.locator(ROW).first().waitFor();
  // The wheel acts on what lies under the mouse, so the pointer has to be over the list first.
  await page.locator(ROW).first().hover();
  const readLongTasks = await watchLongTasks(page);
  const { seen, mounted } = await scroll(page);
  print("Rows seen while scrolling", seen);
  print("Rows mounted at once, at most", mounted, "", MOUNTED_ROWS);
  print("Tasks over 50 ms while scrolling", (await readLongTasks()).length, "", 0);
  await page.close();
}
