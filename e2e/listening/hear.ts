import { expect, type Page } from "@playwright/test";

/** What a screen reader was told beside the focused control. */
export const heard = (page: Page): Promise<string[]> =>
  page.evaluate(() =>
    window.device.log.filter(({ kind }) => kind === "announcement").map(({ value }) => value),
  );

/** A new screen puts the focus on its heading, and the page is called by it. */
export async function expectScreen(page: Page, name: string): Promise<void> {
  await expect(page.locator(":focus")).toHaveText(name);
  await expect(page.locator(":focus")).toHaveRole("heading");
  await expect(page).toHaveTitle(`${name} – Vendoro`);
}

/** Goes on by Tab, as somebody does who knows only what is told, and answers the names on the way. */
export async function tabTo(page: Page, name: RegExp): Promise<string[]> {
  const names: string[] = [];
  const focused = page.locator(":focus");
  do {
    await page.keyboard.press("Tab");
    names.push(
      await focused.evaluateAll(
        ([element]) => element?.getAttribute("aria-label") ?? element?.textContent ?? "",
      ),
    );
  } while (!name.test(names.at(-1) ?? "") && names.length < 100);
  expect(names.at(-1)).toMatch(name);
  return names;
}
