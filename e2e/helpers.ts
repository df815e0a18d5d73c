import type { Locator, Page } from "@playwright/test";

/** A text has to match in full. */
type Name = string | RegExp;

const escapeForPattern = (text: string): string => text.replace(/[.*+?^${}()|[\]\\]/g, "\\$&");

/** A tab may add that there is news. */
export const tab = (within: Page | Locator, name: Name): Locator =>
  within.getByRole("tab", {
    name: typeof name === "string" ? new RegExp(`^${escapeForPattern(name)}(, |$)`) : name,
  });

/** A button that acts on one of many records also names that one, as in "Edit: Blue sofa". */
export const button = (within: Page | Locator, name: Name): Locator =>
  within.getByRole("button", {
    name: typeof name === "string" ? new RegExp(`^${escapeForPattern(name)}(: |$)`) : name,
  });

/** The site's address for a path; a whole address stays as it is. */
export const linkTo = (path: string): string => (path.startsWith("/") ? `https://localhost${path}` : path);

/** Opens a link while the app runs. */
export const follow = (page: Page, path: string): Promise<void> =>
  page.evaluate((url) => window.device.openLink(url), linkTo(path));

/** Screens beneath the top one stay in the page. */
export const shown = (page: Page, testID: string): Locator =>
  page.getByTestId(testID).filter({ visible: true }).last();

/** Pulls the list on screen down to refresh it. */
export async function pullDown(page: Page): Promise<void> {
  await page.mouse.move(8, 220);
  await page.mouse.down();
  await page.mouse.move(8, 480, { steps: 8 });
  await page.mouse.up();
}

/** The app comes back after a while in the background. */
export const leaveAndReturn = (page: Page) =>
  page.evaluate(() => {
    window.device.setAppState("background");
    // A moment later nothing counts as fresh any more.
    const { now } = Date;
    Date.now = () => now.call(Date) + 10_000;
    window.device.setAppState("active");
  });
