import type { Page } from "@playwright/test";
import type { RunningSandbox } from "../sandbox/server.ts";
import { findPerson, grantTokens, type Person } from "../sandbox/testing.ts";
import { presetDevice, presetStorage } from "./device/presetDevice";

/** The app starts as it does for somebody who signed in on another day and allowed notifications. Answers who that is. */
export async function signIn(
  page: Page,
  sandbox: Pick<RunningSandbox, "origin" | "store">,
  person: Person = "seller",
): Promise<string> {
  const user = findPerson(sandbox, person);
  await presetDevice(page, { permissions: { notifications: "granted" } });
  await presetStorage(page, await grantTokens(sandbox, user));
  return user.externalID;
}
