import type { Page } from "@playwright/test";
import type { Demand } from "../../sandbox/challenge/index.ts";
import { SAMPLE_PASSWORD } from "../../sandbox/store/sample/people.ts";
import { expect, test } from "../fixtures";
import { openNotificationCentre, startWithoutNotifications } from "../notifications/openCentre";
import { signIn } from "../signIn";

const captchaBox = (page: Page) =>
  page.frameLocator("iframe[title='Please verify your identity']").getByLabel("I am human");
const tickCaptcha = (page: Page) => captchaBox(page).click();

const demands: [string, Demand, ((page: Page) => Promise<void>)?][] = [
  ["a script that runs out of sight", { schemes: ["tk-challenge"] }],
  ["a captcha", { schemes: ["tk-captcha"] }, tickCaptcha],
  [
    "a captcha that is demanded a second time",
    { schemes: ["tk-captcha"], repeats: 1 },
    async (page) => {
      await tickCaptcha(page);
      await expect(captchaBox(page)).not.toBeChecked();
      await tickCaptcha(page);
    },
  ],
  [
    "a captcha in place of a broken script",
    { schemes: ["tk-challenge", "tk-captcha"], page: "error" },
    tickCaptcha,
  ],
];

for (const [name, demand, prove] of demands) {
  test(`what failed comes back after ${name}`, async ({ page, sandbox }) => {
    await startWithoutNotifications(page, sandbox);
    sandbox.switches.challenge.set({ ...demand, path: "/notifications" });
    await openNotificationCentre(page);
    await prove?.(page);
    await expect(page.getByTestId("notificationListItem").first()).toBeVisible();
  });
}

test("a captcha whose script didn't arrive can be retried", async ({ page, sandbox }) => {
  await startWithoutNotifications(page, sandbox);
  sandbox.switches.challenge.set({ schemes: ["tk-captcha"], path: "/notifications" });
  sandbox.switches.addRule({ action: "fail", path: "/captcha/api.js", times: 1 });
  await openNotificationCentre(page);
  await page.getByRole("button", { name: "Retry" }).click();
  await tickCaptcha(page);
  await expect(page.getByTestId("notificationListItem").first()).toBeVisible();
});

test("a script is solved before the first screen, whatever the app asks for first", async ({
  page,
  sandbox,
}) => {
  await signIn(page, sandbox);
  sandbox.switches.challenge.set({ schemes: ["tk-challenge"] });
  await page.goto("/");
  await expect(page.getByRole("tab", { name: "Home", exact: true })).toBeVisible();
});

test("a demanded login brings the categories back", async ({ page, sandbox }) => {
  const { switches, requests } = sandbox;
  switches.challenge.set({ schemes: ["tk-login"], path: "/api/categories" });
  requests.clear();
  await page.goto("/");
  await page.getByRole("button", { name: "Log In with Email" }).click();
  await page.getByPlaceholder("Enter email").fill("rana.khoury@example.com");
  await page.getByPlaceholder("Enter password").fill(SAMPLE_PASSWORD);
  await page.getByRole("button", { name: "Log In", exact: true }).click();
  await expect.poll(() => requests.list("/api/categories").map(({ status }) => status)).toEqual([403, 200]);
});
