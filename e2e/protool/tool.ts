import type { Locator, Page } from "@playwright/test";
import { button, shown } from "../helpers";

export { shown };

export const flags = { EnableProtool: true };

export const allShown = (page: Page, testID: string): Locator =>
  page.getByTestId(testID).filter({ visible: true });

export const text = (page: Page, words: string): Locator =>
  page.getByText(words, { exact: true }).filter({ visible: true }).last();

/** Opens a section from its card on the dashboard. */
export async function enter(page: Page, testID: string): Promise<void> {
  await shown(page, "protool").click();
  await shown(page, testID).click();
}

/** Goes from one section to another by the menu. */
export async function openSection(page: Page, testID: string): Promise<void> {
  await button(page, "Menu").click();
  await shown(page, "headerMenu").getByTestId(testID).click();
}

/** Opens a filter's row and presses these texts, one after the other. */
export async function setFilter(page: Page, row: string, ...presses: string[]): Promise<void> {
  await button(page, new RegExp(`^${row}`)).click();
  for (const words of presses) {
    await text(page, words).click();
  }
}
