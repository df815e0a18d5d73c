import type { Page } from "@playwright/test";

/** Opens the list of notifications from the home page. */
export const openNotificationCentre = (page: Page) => page.getByTestId("openNotificationsButton").click();
