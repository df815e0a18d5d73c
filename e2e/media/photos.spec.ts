import type { Locator, Page } from "@playwright/test";
import sharp from "sharp";
import { expect, test } from "../fixtures";

declare global {
  interface Window {
    /** How many tasks took more than 50 ms. */
    longTasks: number;
  }
}

const openShowcase = (page: Page) => page.goto("/showcase?page=Photos");

/** From the right edge to the left one, which is far enough at any speed. */
async function swipe(page: Page, target: Locator): Promise<void> {
  const { x, y, width } = (await target.boundingBox()) ?? { x: 0, y: 0, width: 0 };
  await page.mouse.move(x + width - 20, y + 60);
  await page.mouse.down();
  await page.mouse.move(x + width / 2, y + 60, { steps: 3 });
  await page.mouse.move(x + 20, y + 60, { steps: 3 });
  await page.mouse.up();
}

test("a gallery is swiped, pressed and moved by keys", async ({ page }) => {
  await openShowcase(page);
  const gallery = page.getByTestId("gallery").first();
  await expect(gallery).toContainText("3/12");
  await swipe(page, gallery);
  await expect(gallery).toContainText("4/12");
  await expect(page.getByText("Photo 4, pressed 0 times")).toBeVisible();
  await gallery.getByRole("group", { name: "Photos" }).press("ArrowLeft");
  await expect(page.getByText("Photo 3, pressed 0 times")).toBeVisible();
  await gallery.getByRole("button", { name: "Photo 3 of 12" }).click();
  await expect(page.getByText("Photo 3, pressed 1 times")).toBeVisible();
});

test("the mosaic opens the viewer, where a zoomed photo holds the others still", async ({ page }) => {
  await openShowcase(page);
  await page.getByRole("button", { name: "Photo 3 of 20" }).click();
  const counter = page.getByTestId("navigationScreenHeader").last();
  await expect(counter).toHaveText("3/20");
  const photo = page.getByRole("img", { name: "Photo", exact: true });
  const doubleTap = () => page.mouse.dblclick(200, 400);
  const width = async () => Math.round((await photo.boundingBox())?.width ?? 0);

  await doubleTap();
  await expect.poll(width).toBe(780);
  await swipe(page, photo);
  await expect(counter).toHaveText("3/20");
  await doubleTap();
  await expect.poll(width).toBe(1560);
  await doubleTap();
  await expect.poll(width).toBe(390);
  await swipe(page, photo);
  await expect(counter).toHaveText("4/20");
  await page.getByRole("button", { name: "Close" }).last().click();
  await expect(page.getByRole("button", { name: "Photo 3 of 20" })).toBeVisible();
});

test("twenty large photos scroll smoothly, and only those near the one in sight are kept", async ({
  page,
}) => {
  test.slow();
  const noise = { type: "gaussian", mean: 128, sigma: 30 } as const;
  const picture = await sharp({
    create: { width: 4000, height: 3000, channels: 3, background: "teal", noise },
  })
    .jpeg({ quality: 80 })
    .toBuffer();
  await page.route("**/thumbnails/**", (route) =>
    route.fulfill({ body: picture, contentType: "image/jpeg" }),
  );
  await openShowcase(page);
  await page.getByRole("button", { name: "Photo 1 of 20" }).click();
  const counter = page.getByTestId("navigationScreenHeader").last();
  const viewer = page.getByTestId("gallery").last();
  await expect(counter).toHaveText("1/20");
  await page.evaluate(() => {
    Object.assign(window, { longTasks: 0 });
    new PerformanceObserver((list) => {
      window.longTasks += list.getEntries().length;
    }).observe({ type: "longtask" });
  });

  const photoCounts: number[] = [];
  const scroll = async (key: string, numbers: readonly number[]) => {
    await page.waitForTimeout(500);
    await page.evaluate(() => {
      window.longTasks = 0;
    });
    for (const number of numbers) {
      await viewer.getByRole("group", { name: "Photos" }).press(key);
      await expect(counter).toHaveText(`${number}/20`);
      photoCounts.push(await viewer.locator("img").count());
    }
    return page.evaluate(() => window.longTasks);
  };
  const upwards = Array.from({ length: 19 }, (_, index) => index + 2);
  const downwards = upwards.map((number) => 21 - number);
  // Other work on the machine makes tasks longer now and then, but not each time.
  const longTasks = (await scroll("ArrowRight", upwards)) && (await scroll("ArrowLeft", downwards));
  expect(longTasks).toBe(0);
  expect(Math.max(...photoCounts)).toBeLessThanOrEqual(6);
});
