import { expect, test } from "../fixtures";
import { openShowcase } from "../showcase";

test("controls work with the keyboard alone", async ({ page }) => {
  await openShowcase(page, "Choices");
  await page.getByRole("radio", { name: "Newest first" }).focus();
  await page.keyboard.press("ArrowDown");
  await expect(page.getByRole("radio", { name: "Lowest price" })).toBeChecked();
  await expect(page.getByRole("radio", { name: "Lowest price" })).toBeFocused();
  await page.keyboard.press("Tab");
  await expect(page.getByRole("switch").first()).toBeFocused();

  const box = page.getByRole("checkbox", { name: "Only ads with pictures" });
  await box.press("Space");
  await expect(box).not.toBeChecked();
  await box.press("Enter");
  await expect(box).toBeChecked();

  await openShowcase(page, "Inputs");
  const city = page.getByRole("combobox", { name: "City" }).nth(1);
  await city.press("Enter");
  await expect(page.getByRole("option", { name: "Sidon" })).toBeFocused();
  await page.keyboard.press("ArrowDown");
  await page.keyboard.press("Enter");
  await expect(city).toHaveText("Byblos");
  await expect(city).toBeFocused();
});

test("a dialog holds the focus, closes with Escape and gives the focus back", async ({ page }) => {
  await openShowcase(page, "Overlays");
  const opener = page.getByRole("button", { name: "Dialog" });
  await opener.press("Enter");
  const dialog = page.getByRole("dialog");
  await expect(dialog.getByRole("button", { name: "Cancel" })).toBeFocused();
  await page.keyboard.press("Shift+Tab");
  await expect(dialog.getByRole("button", { name: "Delete" })).toBeFocused();
  await page.keyboard.press("Escape");
  await expect(dialog).toHaveCount(0);
  await expect(opener).toBeFocused();
});

test("the thumb of a switch follows its value", async ({ page }) => {
  await openShowcase(page, "Choices");
  const control = page.getByRole("switch", { name: "Notify me of new offers" });
  const thumb = control.locator(":scope > div > div").last();
  const whenOn = (await thumb.boundingBox())?.x ?? 0;
  await control.click();
  await expect.poll(async () => (await thumb.boundingBox())?.x).toBeLessThan(whenOn);
  await control.click();
  await expect.poll(async () => (await thumb.boundingBox())?.x).toBe(whenOn);
});

test("a row works the switch in it once for each press", async ({ page }) => {
  await openShowcase(page, "Surfaces");
  const row = page.getByRole("switch", { name: "Chat messages" });
  await row.click({ position: { x: 30, y: 20 } });
  await expect(row).toBeChecked();
  await row.click({ position: { x: 355, y: 26 } });
  await expect(row).not.toBeChecked();
});

test("controls are at least 44 points high to the touch", async ({ page }) => {
  await openShowcase(page, "Buttons");
  const call = page.getByRole("button", { name: "Call", exact: true }).first();
  const box = await call.boundingBox();
  const above = await page.evaluate(
    ([x, y]) => document.elementFromPoint(x, y)?.closest("[role=button]")?.textContent,
    [(box?.x ?? 0) + 20, (box?.y ?? 0) - 2] as const,
  );
  expect(above).toBe("Call");
});

test("the look follows the device, the font size and the language without a new start of the page", async ({
  page,
}) => {
  await openShowcase(page, "Texts");
  const text = page.getByText("p1 Find it nearby");
  await expect(text).toHaveCSS("color", "rgb(35, 38, 42)");
  await expect(text).toHaveCSS("font-size", "16px");
  await text.evaluate((element) => element.setAttribute("data-kept", "yes"));
  await page.getByRole("button", { name: "Dark" }).click();
  await expect(text).toHaveCSS("color", "rgb(237, 238, 238)");
  await page.getByRole("button", { name: "Font size" }).click();
  await expect(text).toHaveCSS("font-size", "17px");
  await expect(text).toHaveAttribute("data-kept", "yes");

  await openShowcase(page, "Navigation", "&language=ar");
  const title = page.getByText("إعلاناتي");
  const [back, heading] = [
    await page.getByRole("button", { name: "رجوع" }).first().boundingBox(),
    await title.boundingBox(),
  ];
  expect(back?.x).toBeGreaterThan(heading?.x ?? 0);
});
