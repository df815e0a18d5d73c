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

/** The identity server ends the session at the next renewal of its token, which has to live for seconds only. */
export async function endSession(page: Page, { switches }: RunningSandbox): Promise<void> {
  const refusal = switches.addRule({
    action: "fail",
    body: "grant_type=refresh_token",
    status: 400,
    answer: { error: "invalid_grant" },
  });
  await expect(page.getByText("You have been logged out")).toBeVisible({ timeout: 20_000 });
  switches.removeRule(refusal.id);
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
