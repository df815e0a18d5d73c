import { expect, test } from "../fixtures";
import { openNotificationCentre, startWithoutNotifications } from "../notifications/openCentre";

test("a page that loses its connection while it loads is loaded once the device is back online", async ({
  page,
  sandbox,
}) => {
  await startWithoutNotifications(page, sandbox);
  await page.route(
    "**/notifications?page=1*",
    async (route) => {
      // The screen's own code must have arrived.
      await expect(page.getByTestId("navigationScreenHeader").last()).toHaveText("Notifications");
      await page.context().setOffline(true);
      await route.abort("internetdisconnected");
    },
    { times: 1 },
  );
  await openNotificationCentre(page);
  await expect(page.getByText("The internet connection appears to be offline")).toBeVisible();

  sandbox.requests.clear();
  await page.context().setOffline(false);
  await expect(page.getByTestId("notificationListItem").first()).toBeVisible();
  expect(sandbox.requests.list("/notifications?page=1")).toHaveLength(1);
});
