import { execFile } from "node:child_process";
import { mkdtemp, rm } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { promisify } from "node:util";
import { chromium, type Page } from "@playwright/test";
import config from "../../playwright.config.ts";
import { addressOf } from "../../sandbox/hosts/names.ts";
import { openHosts } from "../../sandbox/hosts/openHosts.ts";
import { SITE } from "../../sandbox/hosts/rules.ts";
import { HOST_SETTINGS } from "../../sandbox/hosts/settings.ts";
import { serveBuild } from "../../sandbox/page.ts";
import { startSandbox } from "../../sandbox/server.ts";
import { SAMPLE_PASSWORD } from "../../sandbox/store/sample/people.ts";
import { toCommand } from "../../scripts/lib/tools.mjs";
import { button, expect, test } from "../fixtures";
import { shown, tab } from "../helpers";
import { onPaymentPage } from "../packages/shop";
import { describeThing, openForm, photo, pickPhotos, pickPlace, pressChip, type } from "../posting/seller";

async function buildRelease(folder: string, changes: Record<string, string> = {}): Promise<void> {
  const env = { ...process.env, ...HOST_SETTINGS, ...changes, NODE_ENV: "production" as const };
  const options = ["--bypass-lock", "--logLevel", "warn", "--outDir", folder];
  await promisify(execFile)(...toCommand("vite", ["build", ...options]), { env });
}

/** A phone's browser for which every name leads to the port. */
async function openBrowser(port: number) {
  const { launchOptions, permissions = [], ...use } = config.use ?? {};
  const browser = await chromium.launch({
    ...launchOptions,
    args: [...(launchOptions?.args ?? []), `--host-resolver-rules=MAP *:443 127.0.0.1:${port}`],
  });
  const page = await browser.newPage({
    ...use,
    permissions: [...permissions, "notifications"],
    ignoreHTTPSErrors: true,
    baseURL: addressOf(SITE),
  });
  return { browser, page };
}

/** What the browser kept from the app. */
function followBlocks(page: Page): string[] {
  const blocks: string[] = [];
  page.on("console", (message) => {
    if (/Content Security Policy|CORS|X-Frame-Options/.test(message.text())) {
      blocks.push(message.text());
    }
  });
  return blocks;
}

test("a release works with each service on a host of its own, through an update as well", async () => {
  test.setTimeout(300_000);
  const folder = await mkdtemp(join(tmpdir(), "release-"));
  const [build, nextBuild] = [join(folder, "build"), join(folder, "next")];
  await Promise.all([buildRelease(build), buildRelease(nextBuild, { EXPO_PUBLIC_HITS_PER_PAGE: "24" })]);
  let answerPage = serveBuild(build);
  const sandbox = await startSandbox({ page: () => (request, response) => answerPage(request, response) });
  const hosts = await openHosts(sandbox.origin);
  const { browser, page } = await openBrowser(hosts.port);
  const blocks = followBlocks(page);

  await page.goto("/");
  await shown(page, "loginButtonEmail").click();
  await shown(page, "emailInput").fill("karim.haddad@example.com");
  await shown(page, "passwordInput").fill(SAMPLE_PASSWORD);
  await page.keyboard.press("Enter");
  await expect(tab(page, "Home")).toBeVisible();

  await openForm(page, sandbox, "bedroom-furniture");
  await pickPhotos(page, [await photo("red")]);
  await pressChip(page, "new_used", "2");
  await describeThing(page, "Oak bed");
  await type(page, "price", "6000");
  await pickPlace(page);
  await shown(page, "submitButton").click();
  await button(page, "Post Now").click();
  await expect(page.getByText("Your Ad has been uploaded successfully!")).toBeVisible();
  const ad = sandbox.store.ads.find(({ title }) => title.en === "Oak bed");
  expect(ad?.photos).toHaveLength(1);

  // Links from outside, as an e-mail has them.
  await page.goto(`/payments/choosePackage/single/${ad?.externalID}`);
  await button(page, "Proceed to Pay").click();
  await onPaymentPage(page, "Pay").click();
  await expect(page.getByText("Packages purchased successfully")).toBeVisible();
  await page.goto(`/en/ad/oak-bed-ID${ad?.externalID}.html`);
  await expect(page.getByText("Looked after well").first()).toBeVisible();
  await page.goBack();

  const readScript = () => page.locator("script[type=module]").getAttribute("src");
  const oldScript = await readScript();
  answerPage = serveBuild(nextBuild);
  await tab(page, "Account").click();
  await page.getByText("Settings", { exact: true }).click();
  await expect(page.getByTestId("SettingsList")).toBeVisible();
  expect(await readScript()).not.toBe(oldScript);

  expect(blocks).toEqual([]);
  expect(hosts.refusals).toEqual([]);

  await page.goto(addressOf("elsewhere"));
  await expect(page.getByText(`Please go to ${addressOf(SITE)}.`)).toBeVisible();
  await browser.close();
  hosts.close();
  await sandbox.close();
  await rm(folder, { recursive: true });
});
