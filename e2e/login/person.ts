import type { Page } from "@playwright/test";
import type { RunningSandbox } from "../../sandbox/server.ts";
import { expect } from "../fixtures";

/** Goes on by Tab until the element has the focus. */
export async function tabTo(page: Page, testID: string): Promise<void> {
  const target = page.getByTestId(testID).last();
  await expect(target).toBeVisible();
  for (let presses = 0; presses < 20; presses++) {
    if (await target.evaluate((element) => element === document.activeElement)) {
      return;
    }
    await page.keyboard.press("Tab");
  }
  throw new Error(`Tab never reached ${testID}`);
}

export async function pressByKey(page: Page, testID: string): Promise<void> {
  await tabTo(page, testID);
  await page.keyboard.press("Enter");
}

export async function typeInto(page: Page, testID: string, text: string): Promise<void> {
  await tabTo(page, testID);
  await page.keyboard.press("ControlOrMeta+a");
  await page.keyboard.type(text);
}

export async function readCode({ origin }: RunningSandbox, to: string): Promise<string> {
  const answer = await fetch(`${origin}/sandbox/codes?to=${encodeURIComponent(to)}`);
  const [message] = (await answer.json()) as { code: string }[];
  return message?.code ?? "";
}

/** Everything that the page keeps between two starts and that can be read. */
export const readStorage = (page: Page): Promise<string> =>
  page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }, document.cookie]));
