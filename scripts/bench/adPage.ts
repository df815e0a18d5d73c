/*
 * Times the way from a card in the results to its ad's page, and checks that going back leaves the
 * list in place. Each round scrolls on by 300, presses the third card, waits for the ad and
 * returns. All rounds share one page, so the first time is printed apart from the median.
 */
import type { Browser } from "@playwright/test";
import { follow, shown } from "../../e2e/helpers.ts";
import type { RunningSandbox } from "../../sandbox/server.ts";
import { median, print } from "./print.ts";
import { openHome, timePress } from "./watch.ts";

const ROUNDS = 5;
const PHOTO_AND_PRICE = "[data-testid=adDetails]:has([data-testid=adCoverPhoto]) [data-testid=adPrice]";

export async function measureAdPage(browser: Browser, sandbox: RunningSandbox): Promise<void> {
  const page = await openHome(browser, sandbox);
  await follow(page, "/en/mobile-phones-accessories/mobile-phones/");
  const cards = shown(page, "recyclerList").getByTestId("adListItem").filter({ hasText: "USD" });
  await cards.first().waitFor();
  const times: number[] = [];
  let drift = 0;
  for (let round = 0; round < ROUNDS; round++) {
    await shown(page, "recyclerList").hover();
    await page.mouse.wheel(0, 300);
    await page.waitForTimeout(700);
    const title = cards.nth(2).getByTestId("adTitle");
    const before = await title.boundingBox();
    times.push(await timePress(title, PHOTO_AND_PRICE));
    await shown(page, "headerBackButton").click();
    await page.getByTestId("adDetails").waitFor({ state: "detached" });
    await page.waitForTimeout(400);
    // A title that is gone after going back counts as Infinity, so a lost card breaks the limit
    // instead of passing as still.
    drift = Math.max(drift, Math.abs(((await title.boundingBox())?.y ?? Infinity) - (before?.y ?? 0)));
  }
  print("From a card to its ad's page", median(times), " ms", 100);
  print("  the first time", times[0] ?? 0, " ms", 100);
  print("The list has moved after going back", drift, " px", 1);
  await page.close();
}
