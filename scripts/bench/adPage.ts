import type { Browser } from "@playwright/test";
import { startApp } from "../../e2e/startApp";
import type { RunningSandbox } from "../../sandbox/server.ts";
import { median, phone, print } from "./print.ts";

const ROUNDS = 5;

/** Runs in the page: milliseconds from a press on the card to the frame with photo, price and title. */
async function openAd(card: HTMLElement): Promise<number> {
  const began = performance.now();
  card.querySelector<HTMLElement>('[data-testid="adTitle"]')?.click();
  do {
    if (performance.now() - began > 10_000) {
      throw new Error("The ad's page did not open");
    }
    await new Promise(requestAnimationFrame);
  } while (
    !document.querySelector(
      '[data-testid="adDetails"]:has([data-testid="adCoverPhoto"]) [data-testid="adPrice"]',
    )
  );
  return performance.now() - began;
}

export async function measureAdPage(browser: Browser, sandbox: RunningSandbox): Promise<void> {
  const context = await browser.newContext({ ...phone, baseURL: sandbox.origin });
  const page = await startApp(await context.newPage(), sandbox, { link: "/en/companies/501" });
  const times: number[] = [];
  let drift = 0;
  for (let round = 0; round < ROUNDS; round++) {
    const card = page.getByTestId("adListItem").filter({ hasText: "USD" }).nth(round);
    await card.scrollIntoViewIfNeeded();
    const before = await card.boundingBox();
    times.push(await card.evaluate(openAd));
    await page.getByTestId("headerBackButton").filter({ visible: true }).last().click();
    await page.getByTestId("adDetails").waitFor({ state: "detached" });
    drift = Math.max(drift, Math.abs(((await card.boundingBox())?.y ?? Infinity) - (before?.y ?? 0)));
  }
  print("From a card to its ad's page, the first time", times[0] ?? 0, " ms", 100);
  print("From a card to its ad's page", median(times), " ms", 100);
  print("The list has moved after going back", drift, " px", 1);
  await context.close();
}
