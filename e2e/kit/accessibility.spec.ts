import AxeBuilder from "@axe-core/playwright";
import { expect, test } from "../fixtures";
import { openShowcase } from "../showcase";

for (const title of ["Surfaces", "Overlays", "Rows", "Messages", "Scrolling", "Progress"]) {
  test(`the components of the page "${title}" have names and can be reached`, async ({ page }) => {
    await openShowcase(page, title);
    await expect(page.getByRole("button").first()).toBeVisible();
    // The contrast of some pairs is given with the brand's colours.
    const { violations } = await new AxeBuilder({ page })
      .withTags(["wcag2a", "wcag2aa"])
      .disableRules("color-contrast")
      .analyze();
    expect(violations.map(({ id, nodes }) => `${id}: ${nodes[0]?.html}`)).toEqual([]);
  });
}
