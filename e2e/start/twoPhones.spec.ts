import { expect, LOOKS, tab, test } from "../fixtures";

test("two people use one marketplace, each in their own language and edition", async ({
  page,
  start,
  startAnother,
}) => {
  await start({ as: "seller", ...LOOKS.arabicLargest });
  const other = await startAnother({ as: "buyer", settings: { disableChooseLocationScreen: false } });
  await expect(tab(page, "الرئيسية")).toBeVisible();
  await expect(other.getByRole("button").first()).toBeVisible();
  await expect(other.getByRole("tab")).toHaveCount(0);
  expect(other.viewportSize()?.width).toBe(390);
});
