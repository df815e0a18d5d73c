import type { Locator, Page } from "@playwright/test";
import sharp from "sharp";
import { expect, test } from "../fixtures";
import { openShowcase } from "../showcase";

/** From the right edge to the left one, or back, which is far enough at any speed. A busy browser tells of few steps. */
async function swipe(page: Page, target: Locator, steps = 6, to: "left" | "right" = "left"): Promise<void> {
  const { x, y, width } = (await target.boundingBox()) ?? { x: 0, y: 0, width: 0 };
  const [left, right] = [x + 20, x + width - 20];
  await page.mouse.move(to === "left" ? right : left, y + 60);
  await page.mouse.down();
  await page.mouse.move(to === "left" ? left : right, y + 60, { steps });
  await page.mouse.up();
}

test("a gallery is swiped, pressed and moved by keys", async ({ page }) => {
  await openShowcase(page, "Photos");
  const gallery = page.getByTestId("gallery").first();
  await expect(gallery).toContainText("3/12");
  await swipe(page, gallery, 1);
  await expect(gallery).toContainText("4/12");
  await expect(page.getByText("Photo 4, pressed 0 times")).toBeVisible();
  await gallery.getByRole("group", { name: "Photos" }).press("ArrowLeft");
  await expect(page.getByText("Photo 3, pressed 0 times")).toBeVisible();
  await gallery.getByRole("button", { name: "Photo 3 of 12" }).click();
  await expect(page.getByText("Photo 3, pressed 1 times")).toBeVisible();
  for (const number of [4, 5]) {
    await page.keyboard.press("ArrowRight");
    await expect(page.getByText(`Photo ${number}, pressed 1 times`)).toBeVisible();
  }
});

test("in Arabic, the next photo stands to the left", async ({ page }) => {
  await openShowcase(page, "Photos", "&language=ar");
  const gallery = page.getByTestId("gallery").first();
  await expect(gallery).toContainText("3/12");
  await swipe(page, gallery, 1, "right");
  await expect(gallery).toContainText("4/12");
  await gallery.getByRole("group").press("ArrowLeft");
  await expect(gallery).toContainText("5/12");
  await expect(gallery.getByRole("button")).toBeInViewport({ ratio: 1 });
});

test("the mosaic opens the viewer, where a zoomed photo holds the others still", async ({ page }) => {
  await openShowcase(page, "Photos");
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
  // The second comes while the photo still grows.
  await doubleTap();
  await doubleTap();
  await expect.poll(width).toBe(390);
  await swipe(page, photo);
  await expect(counter).toHaveText("4/20");
  await page.getByRole("button", { name: "Close" }).last().click();
  await expect(page.getByRole("button", { name: "Photo 3 of 20" })).toBeVisible();
});

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** Computing time in microseconds; other work on the machine does not count. */
  tdur?: number;
  args: { name?: string };
}

/**
 * The fifth longest task on the page's main thread, in milliseconds: what is slow is so at each photo, and the browser tidies its memory
 * now and then.
 */
function findLongTask(trace: Buffer): number {
  const { traceEvents }: { traceEvents: TraceEvent[] } = JSON.parse(trace.toString());
  const threads = traceEvents
    .filter(({ name, args }) => name === "thread_name" && args.name === "CrRendererMain")
    .map(({ pid, tid }) => `${pid}/${tid}`);
  const tasks = traceEvents.filter(
    ({ name, pid, tid }) => name.endsWith("RunTask") && threads.includes(`${pid}/${tid}`),
  );
  expect(tasks.length).toBeGreaterThan(100);
  const [, , , , fifth = 0] = tasks.map(({ tdur = 0 }) => tdur).sort((a, b) => b - a);
  return fifth / 1000;
}

test("twenty large photos scroll smoothly, and only those near the one in sight are kept", async ({
  page,
  browser,
}) => {
  test.slow();
  const picture = await sharp({ create: { width: 4000, height: 3000, channels: 3, background: "teal" } })
    .jpeg()
    .toBuffer();
  await page.route("**/thumbnails/**", (route) =>
    route.fulfill({ body: picture, contentType: "image/jpeg" }),
  );
  await openShowcase(page, "Photos");
  await page.getByRole("button", { name: "Photo 1 of 20" }).click();
  const counter = page.getByTestId("navigationScreenHeader").last();
  const viewer = page.getByTestId("gallery").last();
  await expect(counter).toHaveText("1/20");
  await page.waitForTimeout(500);

  const photoCounts: number[] = [];
  await browser.startTracing(page, { categories: ["toplevel"] });
  for (let number = 2; number <= 20; number += 1) {
    await viewer.getByRole("group", { name: "Photos" }).press("ArrowRight");
    await expect(counter).toHaveText(`${number}/20`);
    photoCounts.push(await viewer.locator("img").count());
  }
  expect(findLongTask(await browser.stopTracing())).toBeLessThan(50);
  expect(Math.max(...photoCounts)).toBeLessThanOrEqual(6);
});
