import type { Locator, Page } from "@playwright/test";
import { expect, test } from "../fixtures";
import { tabTo } from "../keyboard";
import { button, openShowcase } from "../showcase";

const SMALL = { width: 360, height: 640 };
const USUAL = { width: 390, height: 844 };

async function openForm(page: Page, platform: string, name: string) {
  await openShowcase(page, "Forms", `&platform=${platform}`);
  await button(page, name).click();
}

const footer = (page: Page) => page.getByTestId("keyboardAwareStickyFooterContainer");

const showKeyboard = (page: Page, height = 300) =>
  page.evaluate((value) => window.device.showKeyboard(value), height);

/** Nothing lies over it, not the keyboard either, and no edge cuts it off. */
const expectInSight = (target: Locator) =>
  expect
    .poll(() =>
      target.evaluate((element) => {
        const { left, top, bottom, height } = element.getBoundingClientRect();
        return [top + 1, top + height / 2, bottom - 1].every((y) =>
          element.contains(document.elementFromPoint(left + 10, y)),
        );
      }),
    )
    .toBe(true);

for (const [platform, viewport, keyboardHeight] of [
  ["android", USUAL, 0],
  ["android", USUAL, 300],
  ["ios", USUAL, 300],
  ["android", SMALL, 300],
  ["ios", SMALL, 300],
] as const) {
  test(`no field hides behind the button or the keyboard (${platform}, ${viewport.height} less ${keyboardHeight})`, async ({
    page,
  }) => {
    await page.setViewportSize(viewport);
    await openForm(page, platform, "All text fields");
    await showKeyboard(page, keyboardHeight);
    await expect(button(page, "Save")).toBeVisible();
    const inputs = await page.getByRole("textbox").or(page.locator("input[role=combobox]")).all();
    for (const input of inputs) {
      await tabTo(page, input);
      await page.keyboard.type("1");
      await expectInSight(input);
      await expectInSight(footer(page));
    }
    for (const input of inputs.reverse()) {
      await input.focus();
      await expectInSight(input);
    }
  });
}

for (const platform of ["android", "ios"]) {
  test(`a city typed at once on a small phone shows with its suggestions (${platform})`, async ({ page }) => {
    await page.setViewportSize(SMALL);
    await openForm(page, platform, "Billing, new");
    const city = page.getByRole("combobox", { name: "City" });
    const box = page.getByTestId("suggestionsContainer");
    const suggestions = box.getByRole("option");
    await city.tap();
    await showKeyboard(page);
    await page.keyboard.type("bei", { delay: 40 });
    await expect(suggestions).toHaveCount(3);
    for (const element of [city, box, suggestions.first(), footer(page)]) {
      await expectInSight(element);
    }

    // A row of proposed words makes the keyboard grow.
    await showKeyboard(page, 340);
    for (const element of [city, box, suggestions.first()]) {
      await expectInSight(element);
    }
    await box.hover();
    await page.mouse.wheel(0, 100);
    await expectInSight(suggestions.last());
    const [chosen = ""] = (await suggestions.last().innerText()).split(", ");
    await suggestions.last().tap();
    await expect(city).toHaveValue(chosen);
  });

  test(`all suggestions show where there is room for them (${platform})`, async ({ page }) => {
    await openForm(page, platform, "Billing, new");
    await page.getByRole("combobox", { name: "City" }).tap();
    await showKeyboard(page);
    await page.keyboard.type("bei");
    const suggestions = page.getByTestId("suggestionsContainer").getByRole("option");
    await expect(suggestions).toHaveCount(3);
    await expectInSight(suggestions.first());
    await expectInSight(suggestions.last());
  });
}
