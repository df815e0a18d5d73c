import type { Browser, Page } from "@playwright/test";
import { drag } from "../../e2e/helpers.ts";
import { button, openShowcase } from "../../e2e/showcase.ts";
import type { RunningSandbox } from "../../sandbox/server.ts";
import { phone, print } from "./print.ts";
import { watchLongTasks } from "./watch.ts";

/** Milliseconds until the page has drawn everything. */
const TIME_TO_SETTLE = 1500;

async function open(page: Page): Promise<void> {
  await openShowcase(page, "Scrolling");
  await page.getByRole("tab", { name: "Overview" }).waitFor();
  await page.waitForTimeout(TIME_TO_SETTLE);
}

async function scroll(page: Page, distance: number): Promise<void> {
  for (let step = 0; step < 20; step += 1) {
    await page.mouse.wheel(0, distance / 20);
    await page.evaluate(() => new Promise(requestAnimationFrame));
  }
}

/** Drags a sheet that follows the finger, and scrolls a page whose tabs stay under its header. */
export async function measureWidgets(browser: Browser, { origin }: RunningSandbox): Promise<void> {
  const page = await browser.newPage({ ...phone, baseURL: origin });
  await open(page);
  const handle = button(page, "Details");
  const readDragging = await watchLongTasks(page);
  await drag(page, handle, -100);
  await drag(page, handle, 100);
  print("Tasks over 50 ms while a sheet is dragged", (await readDragging()).length, "", 0);

  await open(page);
  await page.mouse.move(200, 500);
  const readScrolling = await watchLongTasks(page);
  await scroll(page, 800);
  await scroll(page, -800);
  print("Tasks over 50 ms under a header that stays", (await readScrolling()).length, "", 0);
  await page.close();
}
