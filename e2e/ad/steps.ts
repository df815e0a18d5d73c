import type { Page } from "@playwright/test";
import { expect } from "../fixtures";

/** Keeps the page's requests to these addresses waiting until the answered function is called. */
export async function holdBack(page: Page, address: RegExp): Promise<() => void> {
  let release = (): void => undefined;
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route(address, async (route) => {
    await released;
    await route.continue();
  });
  return release;
}

/** Presses again if need be: a press that follows another one closely is dropped. */
export async function openCard(page: Page, title: string): Promise<void> {
  const card = page.getByTestId("adListItem").filter({ visible: true }).getByText(title).first();
  const heading = page.getByTestId("adDetails").getByRole("heading", { name: title });
  await expect(card).toBeVisible();
  await expect(async () => {
    if (!(await heading.isVisible())) {
      await card.click({ timeout: 2000 });
    }
    await expect(heading).toBeVisible({ timeout: 3000 });
  }).toPass();
}
