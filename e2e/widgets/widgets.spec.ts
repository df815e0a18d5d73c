import { expect, test } from "../fixtures";
import { drag } from "../helpers";
import { button, openShowcase } from "../showcase";

test("the bottom sheet follows the finger and keeps what it hides from the keyboard", async ({ page }) => {
  await openShowcase(page, "Scrolling");
  const handle = button(page, "Details");
  const entry = button(page, "Package 1");
  await expect(handle).toHaveAttribute("aria-expanded", "false");
  await handle.press("Tab");
  await expect(entry).not.toBeFocused();

  await drag(page, handle, -100);
  await expect(page.getByText("Opened 1 times")).toBeVisible();
  await entry.click();
  await drag(page, handle, 100);
  await expect(handle).toHaveAttribute("aria-expanded", "false");

  await page.getByText("1 items").click({ force: true });
  await entry.click();
  await page.keyboard.press("Escape");
  await expect(handle).toHaveAttribute("aria-expanded", "false");
  await handle.press("Enter");
  await expect(page.getByText("Opened 3 times")).toBeVisible();
});

test("tabs stay under the header, follow the scrolling and lead to their sections", async ({ page }) => {
  await openShowcase(page, "Scrolling");
  const tab = (name: string) => page.getByRole("tab", { name });
  await expect(tab("Overview")).toHaveAttribute("aria-selected", "true");
  const header = page.getByText("Flat by the sea");
  await page.mouse.move(200, 500);
  const bottomOfHeader = async () => ((await header.boundingBox())?.y ?? 0) + 40;
  await expect(async () => {
    await page.mouse.wheel(0, 800);
    const { y = 0 } = (await tab("Promo Tools").boundingBox()) ?? {};
    expect(Math.abs(y - (await bottomOfHeader()))).toBeLessThan(12);
  }).toPass();
  await tab("Similar Ads").click();
  await expect(tab("Similar Ads")).toHaveAttribute("aria-selected", "true");
  await expect(tab("Similar Ads")).toBeInViewport({ ratio: 0.9 });
});

for (const language of ["en", "ar"]) {
  test(`a carousel shows its last entry (${language})`, async ({ page }) => {
    await openShowcase(page, "Scrolling", `&language=${language}`);
    const entry = (text: string) => page.getByText(text, { exact: true });
    await entry("1").scrollIntoViewIfNeeded();
    await entry("2").hover();
    const { y } = (await entry("2").boundingBox()) ?? { y: 0 };
    await page.mouse.down();
    await page.mouse.move(195, y, { steps: 2 });
    await page.mouse.move(language === "ar" ? 360 : 30, y, { steps: 5 });
    await page.mouse.up();
    await expect(entry("1")).not.toBeInViewport();
    await expect(entry("60")).toHaveCount(0);
    await expect(async () => {
      await page.mouse.wheel(language === "ar" ? -2000 : 2000, 0);
      await expect(entry("60")).toBeInViewport({ timeout: 200 });
    }).toPass();
  });
}

test("a bar grows into a sheet over the dimmed screen and shrinks again", async ({ page }) => {
  await openShowcase(page, "Progress");
  const bar = page.getByRole("button", { name: "Available Credits" });
  await bar.click();
  await expect(page.getByText("1,250")).toBeInViewport({ ratio: 1 });
  await page.getByText("Ads of the agency").click({ force: true });
  await expect(page.getByText("1,250")).toHaveCount(0);
  await expect(bar).toHaveAttribute("aria-expanded", "false");
});

test("a calendar reports past days only", async ({ page }) => {
  await page.clock.setFixedTime(new Date("2026-05-20T12:00:00+03:00"));
  await openShowcase(page, "Progress");
  await expect(page.getByRole("button", { name: /May 21/ })).toBeDisabled();
  await page.getByRole("button", { name: /May 5/ }).click();
  await page.getByRole("button", { name: /May 20/ }).click();
  await expect(page.getByText("2026-05-05 – 2026-05-20")).toBeVisible();
});

test("a toast stands above the keyboard and is closed, and one that offers an action runs it once", async ({
  page,
}) => {
  await openShowcase(page, "Messages");
  const toast = page.getByTestId("toast").filter({ hasText: /retry|offline/ });
  await button(page, "error with title").click();
  await page.evaluate(() => window.device.showKeyboard(300));
  const bottom = () =>
    toast.evaluate((element) => window.innerHeight - element.getBoundingClientRect().bottom);
  await expect.poll(bottom).toBeGreaterThan(300);
  await page.evaluate(() => window.device.showKeyboard(0));
  await toast.getByRole("button", { name: "Close" }).click();
  await expect(toast).toHaveCount(0);
  await button(page, "actionable").click();
  await toast.getByText("Press to retry").click();
  await expect(toast).toHaveCount(0);
  await expect(page.getByText("Retried 1 times")).toBeVisible();
});
