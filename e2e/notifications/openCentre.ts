import type { Page } from "@playwright/test";
import type { RunningSandbox } from "../../sandbox/server.ts";
import { signIn } from "../signIn";

/** Starts signed in and refuses the home page's request for the list, so that the centre has to load it. */
export async function startWithoutNotifications(page: Page, sandbox: RunningSandbox): Promise<void> {
  await signIn(page, sandbox);
  sandbox.switches.addRule({ action: "fail", path: "/notifications?page=1", times: 1 });
  await Promise.all([page.waitForResponse("**/notifications?page=1*"), page.goto("/")]);
}

/** Opens the list of notifications from the home page. */
export const openNotificationCentre = (page: Page) => page.getByTestId("openNotificationsButton").click();
