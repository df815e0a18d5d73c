import type { Page } from "@playwright/test";
import { expect, test } from "../fixtures";
import { tabTo } from "../keyboard";
import { button, openShowcase } from "../showcase";

async function openForm(page: Page, name: string) {
  await openShowcase(page, "Forms");
  await button(page, name).click();
}

const field = (page: Page, name: string) => page.getByLabel(name, { exact: true });
const save = (page: Page) => page.getByRole("button", { name: "Save", exact: true });

async function typeInto(page: Page, name: string, text: string) {
  await tabTo(page, field(page, name));
  await page.keyboard.type(text);
}

test("a business fills in its billing information with the keyboard alone", async ({ page }) => {
  await openForm(page, "Billing, new");
  await expect(save(page)).toBeDisabled();
  await tabTo(page, page.getByRole("combobox", { name: "Customer Type *" }));
  await page.keyboard.press("Enter");
  await page.keyboard.press("ArrowDown");
  await page.keyboard.press("Enter");

  await typeInto(page, "Email", "sales@cedar");
  await expect(page.getByText("This email is not valid")).toBeVisible();
  await page.keyboard.type(".example");
  await expect(page.getByText("This email is not valid")).toHaveCount(0);
  await typeInto(page, "Customer name *", "Rana Haddad");
  await typeInto(page, "Business Name *", "Cedar Motors");
  await typeInto(page, "Tax ID *", "١٢٣٤٥٦٧-۸");
  await typeInto(page, "Phone Number", "03 123 456");
  await typeInto(page, "Address Line *", "Hamra Street 12");
  await typeInto(page, "City *", "Beir");
  await expect(save(page)).toBeDisabled();
  const suggestion = page.getByTestId("suggestionsContainer").getByRole("option").first();
  await expect(suggestion).toContainText("Beirut");
  await page.keyboard.press("ArrowDown");
  await expect(suggestion).toBeFocused();
  await page.keyboard.press("Enter");
  await expect(page.getByTestId("suggestionsContainer")).toHaveCount(0);
  await expect(save(page)).toBeEnabled();
  await save(page).press("Enter");
  await expect(page.getByText('"phoneNumber":"+9613123456"')).toBeVisible();
  await expect(page.getByText('"vatNumber":"1234567-8"')).toBeVisible();
  await expect(page.getByText('"state":"Beirut"')).toBeVisible();
});

test("rules follow the customer type, and a residential customer sends no business fields", async ({
  page,
}) => {
  await openForm(page, "Billing, saved business");
  await expect(save(page)).toBeDisabled();
  await field(page, "Address Line *").fill("");
  await expect(page.getByText("Field should not be empty")).toBeVisible();
  await page.getByRole("combobox", { name: "Customer Type *" }).click();
  await page.getByRole("option", { name: "Residential" }).click();
  await expect(page.getByText("Field should not be empty")).toHaveCount(0);
  await expect(field(page, "Tax ID *")).toHaveCount(0);
  await save(page).click();
  const record = page.getByText('"customerType":"residential"');
  await expect(record).toContainText('"city":"Beirut"');
  await expect(record).toContainText('"state":"Beirut"');
  await expect(record).not.toContainText("vatNumber");

  await page.getByRole("combobox", { name: "Customer Type *" }).click();
  await page.getByRole("option", { name: "Business" }).click();
  await expect(field(page, "Tax ID *")).toHaveValue("1234567-8");
  await expect(save(page)).toBeDisabled();
});

test("a city that is typed without being chosen is not sent, also where none is asked for", async ({
  page,
}) => {
  await openForm(page, "Billing, new");
  await page.getByRole("combobox", { name: "Customer Type *" }).click();
  await page.getByRole("option", { name: "Residential" }).click();
  const city = field(page, "City");
  const error = page.getByText("Field should contain a valid city");
  await city.fill("Tripoli");
  await expect(error).toBeVisible();
  await expect(save(page)).toBeDisabled();
  await city.fill("");
  await expect(error).toHaveCount(0);
  await expect(save(page)).toBeEnabled();
  await city.pressSequentially("Tripol");
  await page.getByTestId("suggestionsContainer").getByRole("option").first().click();
  await expect(error).toHaveCount(0);
  await expect(city).toHaveValue("Tripoli");
  await city.press("End");
  await city.press("Backspace");
  await expect(error).toBeVisible();
  await city.press("i");
  await expect(error).toHaveCount(0);
  await save(page).click();
  await expect(page.getByText('"city":"Tripoli"')).toBeVisible();
});

test("what is typed in the middle of a number stays there, though the field rewrites it", async ({
  page,
}) => {
  await openForm(page, "Billing, saved business");
  for (const [name, keys, expected] of [
    ["Phone Number", ["Home", "0", "ArrowRight", "٣", "a", "٤"], "7341123456"],
    ["Tax ID *", ["ArrowLeft", "ArrowLeft", "Backspace", "٩", "۰"], "12345690-8"],
  ] as const) {
    await field(page, name).press("End");
    for (const key of keys) {
      await (key.length === 1 ? page.keyboard.type(key) : page.keyboard.press(key));
    }
    await expect(field(page, name)).toHaveValue(expected);
  }
});

test("a repeated password is judged anew when the first one changes", async ({ page }) => {
  await openForm(page, "Change password");
  const submit = page.getByRole("button", { name: "Change password" }).last();
  await field(page, "Current password").fill("old-pass-1");
  await field(page, "New password").fill("new-pass-1");
  await expect(page.getByText("Password does not match")).toHaveCount(0);
  await field(page, "Repeat new password").fill("new-pass-1");
  await expect(submit).toBeEnabled();
  await field(page, "New password").fill("new-pass-2");
  await expect(page.getByText("Password does not match")).toBeVisible();
  await expect(submit).toBeDisabled();
  await field(page, "Current password").fill("new-pass-2");
  await expect(page.getByText("The new password should be different than the existing one")).toBeVisible();

  const secret = field(page, "Current password");
  await expect(secret).toHaveAttribute("type", "password");
  await page.getByRole("button", { name: "Show password" }).first().click();
  await expect(secret).not.toHaveAttribute("type", "password");
  await expect(secret).toHaveValue("new-pass-2");
});

test("another country's calling code is chosen, and kept for the next digits", async ({ page }) => {
  await openForm(page, "All text fields");
  await page.getByRole("button", { name: "Country: Lebanon +961" }).click();
  const list = page.getByTestId("recyclerCountriesList");
  const scrollTo = (top: number) =>
    list.evaluate((element, position) => {
      element.scrollTop = position;
    }, top);
  await expect(list.getByRole("button").first()).toContainText("Afghanistan (+93)");
  await scrollTo(Number.MAX_SAFE_INTEGER);
  await expect(list.getByText("Zimbabwe (+263)")).toBeVisible();
  await scrollTo(0);
  await list.getByRole("button").first().press("u");
  await page.keyboard.type("nited");
  await expect(list.getByRole("button", { name: "United Arab Emirates" })).toBeFocused();
  await page.keyboard.press("ArrowDown");
  await expect(list.getByRole("button", { name: "United Kingdom" })).toBeFocused();
  await scrollTo(0);
  await list.getByText("Andorra (+376)").click();
  await expect(list).toHaveCount(0);
  await expect(page.getByTestId("countryPickerCallingCode")).toHaveText("+376");
  const phone = page.getByTestId("phoneNumberInput");
  await phone.pressSequentially("31234");
  await expect(page.getByText("This phone number is not valid")).toBeVisible();
  await phone.pressSequentially("5");
  await expect(page.getByText("This phone number is not valid")).toHaveCount(0);
  await phone.fill("");
  await phone.pressSequentially("+12025550123");
  await expect(phone).toHaveValue("+12025550123");
  await expect(page.getByText("This phone number is not valid")).toHaveCount(0);
});

test("the list of countries loses no key, whichever of its rows are drawn", async ({ page }) => {
  await openForm(page, "All text fields");
  await page.getByRole("button", { name: "Country: Lebanon +961" }).click();
  const list = page.getByTestId("recyclerCountriesList");
  const row = (name: string) => list.getByRole("button", { name });
  await row("Afghanistan").focus();
  // Both keys arrive before the row that the first one leads to exists.
  await row("Afghanistan").evaluate((element) => {
    for (const key of ["u", "ArrowDown"]) {
      element.dispatchEvent(new KeyboardEvent("keydown", { key, bubbles: true }));
    }
  });
  await expect(row("Uganda")).toBeFocused();

  await list.evaluate((element) => {
    element.scrollTop = 5000;
  });
  await expect(row("Honduras")).toBeVisible();
  await page.keyboard.press("ArrowDown");
  await expect(row("Ukraine")).toBeFocused();
  await expect(row("Ukraine")).toBeInViewport();
});

test("a report without reason and comment says what is missing", async ({ page }) => {
  await openForm(page, "Report an ad");
  const send = page.getByRole("button", { name: "Send" });
  await send.click();
  await expect(page.getByText("Please select a reason and enter a valid comment.")).toBeVisible();
  await expect(page.getByText("Field should not be empty")).toBeVisible();
  await expect(page.getByText("Field cannot be empty")).toBeVisible();
  await page.getByRole("radio", { name: "Fraud" }).click();
  await expect(page.getByText("Field should not be empty")).toHaveCount(0);
  await page.getByRole("textbox", { name: "Comment" }).fill("No");
  await send.click();
  await expect(page.getByText("Please enter a valid comment.")).toBeVisible();
  await page.getByRole("textbox", { name: "Comment" }).fill("Not his car");
  await send.click();
  await expect(page.getByText('{"reason":"fraud","comment":"Not his car"}')).toBeVisible();
});
