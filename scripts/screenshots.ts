import { mkdirSync, mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { Page } from "@playwright/test";
import sharp from "sharp";
import { follow, takeScreenshots } from "../e2e/screenshots.ts";

/* Draws the README's strip of screens from the running app. */

const SCREEN = { width: 390, height: 844 };
const GAP = 24;
const STRIP = [
  "home-english",
  "results-english",
  "ad-english",
  "chat-english",
  "myAds-arabicDark",
  "home-arabicDark",
];

const first = (page: Page, testID: string) => page.getByTestId(testID).filter({ visible: true }).first();

const folder = mkdtempSync(join(tmpdir(), "screenshots-"));
await takeScreenshots({ folder, as: "seller", looks: ["english", "arabicDark"] }, async ({ page, shot }) => {
  const shootOnceShown = async (name: string, testID: string) => {
    await first(page, testID).waitFor();
    await page.waitForFunction(() => [...document.images].every(({ complete }) => complete), null, {
      timeout: 60_000,
    });
    await page.waitForTimeout(2000);
    await shot(name);
  };
  await shootOnceShown("home", "feedSection");
  await first(page, "myAds").click();
  await shootOnceShown("myAds", "adListItem");
  await first(page, "chats").click();
  await page
    .getByTestId(/^listItem/)
    .first()
    .click();
  await first(page, "continueToChatButton").click();
  await shootOnceShown("chat", "chatBubble");
  await follow(page, "/vehicles/cars-for-sale/");
  await shootOnceShown("results", "adTitle");
  await first(page, "adTitle").click();
  await shootOnceShown("ad", "gallery");
});

const docs = join(import.meta.dirname, "..", "docs");
mkdirSync(docs, { recursive: true });
const size = { width: GAP + STRIP.length * (SCREEN.width + GAP), height: SCREEN.height + 2 * GAP };
await sharp({ create: { ...size, channels: 3, background: "#d9dde3" } })
  .composite(
    STRIP.map((name, index) => ({
      input: join(folder, `${name}.png`),
      top: GAP,
      left: GAP + index * (SCREEN.width + GAP),
    })),
  )
  .webp({ quality: 85 })
  .toFile(join(docs, "screens.webp"));
rmSync(folder, { recursive: true });
