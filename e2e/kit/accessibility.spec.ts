import { findBarriers } from "../barriers";
import { expect, follow, test } from "../fixtures";
import { openShowcase } from "../showcase";

for (const title of ["Surfaces", "Overlays", "Rows", "Messages", "Scrolling", "Progress"]) {
  test(`the components of the page "${title}" have names and can be reached`, async ({ page }) => {
    await openShowcase(page, title);
    await expect(page.getByRole("button").first()).toBeVisible();
    expect(await findBarriers(page)).toEqual([]);
  });
}
