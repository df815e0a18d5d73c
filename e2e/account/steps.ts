import type { Page } from "@playwright/test";
import type { RunningSandbox } from "../../sandbox/server.ts";
import { expect, tab } from "../fixtures";
import { shown } from "../helpers";
import { readCode } from "../login/person";

export { shown };

export const text = (page: Page, words: string) => page.getByText(words).filter({ visible: true }).last();

export async function press(page: Page, ...testIDs: string[]): Promise<void> {
  for (const testID of testIDs) {
    await shown(page, testID).click();
  }
}

/** Opens the account's tab and presses one control after the other. */
export async function openAccount(page: Page, ...testIDs: string[]): Promise<void> {
  await tab(page, "Account").click();
  await press(page, ...testIDs);
}

export const answerAlert = (page: Page, name: string) =>
  page.getByRole("alertdialog").getByRole("button", { name, exact: true }).click();

export async function sentCode(sandbox: RunningSandbox, to: string): Promise<string> {
  await expect.poll(() => readCode(sandbox, to)).not.toBe("");
  return readCode(sandbox, to);
}

export async function enterCode(page: Page, code: string): Promise<void> {
  await shown(page, "codeField").fill(code);
  await press(page, "submitButton");
}

/** From the first screen of the login, also when that lists remembered accounts. */
export async function logIn(page: Page, email: string, password: string): Promise<void> {
  const another = text(page, "Log in with a different account");
  await another.or(shown(page, "loginButtonEmail")).waitFor();
  if (await another.isVisible()) {
    await another.click();
  }
  await press(page, "loginButtonEmail");
  await shown(page, "emailInput").fill(email);
  await shown(page, "passwordInput").fill(password);
  await page.keyboard.press("Enter");
}
