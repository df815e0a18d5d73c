import type { Browser, Locator, Page } from "@playwright/test";
import { startApp } from "../../e2e/startApp.ts";
import type { RunningSandbox } from "../../sandbox/server.ts";
import { phone } from "./print.ts";

/** Milliseconds that a person looks at the home tab before pressing anything. */
const FIRST_LOOK = 3000;

export async function openHome(browser: Browser, sandbox: RunningSandbox): Promise<Page> {
  const page = await startApp(await browser.newPage(phone), sandbox, { as: "seller" });
  await page.getByTestId("feedSection").first().waitFor();
  await page.waitForTimeout(FIRST_LOOK);
  return page;
}

/** Milliseconds from a press to the frame that holds what the selector finds, taken in the page itself. */
export const timePress = (control: Locator, awaited: string): Promise<number> =>
  control.evaluate(async (element: HTMLElement, selector) => {
    const began = performance.now();
    element.click();
    do {
      if (performance.now() - began > 10_000) {
        throw new Error(`${selector} did not appear`);
      }
      await new Promise(requestAnimationFrame);
    } while (![...document.querySelectorAll(selector)].some((found) => found.checkVisibility()));
    return performance.now() - began;
  }, awaited);

/** Answers a function that tells how long each task over 50 ms has been since now. */
export async function watchLongTasks(page: Page): Promise<() => Promise<number[]>> {
  await page.evaluate(`{
    const durations = (window.longTasks = []);
    new PerformanceObserver((list) => {
      durations.push(...list.getEntries().map(({ duration }) => duration));
    }).observe({ type: "longtask" });
  }`);
  return () => page.evaluate<number[]>("window.longTasks");
}
