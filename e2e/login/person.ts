import type { Page } from "@playwright/test";
import type { RunningSandbox } from "../../sandbox/server.ts";
import { tabTo } from "../keyboard";

const byTestID = (page: Page, testID: string) => page.getByTestId(testID).last();

export async function pressByKey(page: Page, testID: string): Promise<void> {
  await tabTo(page, byTestID(page, testID));
  await page.keyboard.press("Enter");
}

/** The provider's page, in the window that the press opens. */
export async function openProvider(page: Page, press: () => Promise<void>): Promise<Page> {
  const [opened] = await Promise.all([page.waitForEvent("popup"), press()]);
  return opened;
}

export async function typeInto(page: Page, testID: string, text: string): Promise<void> {
  await tabTo(page, byTestID(page, testID));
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
