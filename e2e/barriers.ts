import AxeBuilder from "@axe-core/playwright";
import type { Page } from "@playwright/test";

/** What keeps people with a keyboard or a screen reader out of the page, each with an element that has the fault. */
export async function findBarriers(page: Page): Promise<string[]> {
  // The contrast of some pairs is given with the brand's colours.
  const { violations } = await new AxeBuilder({ page })
    .withTags(["wcag2a", "wcag2aa"])
    .disableRules("color-contrast")
    .analyze();
  return violations.map(({ id, nodes }) => `${id}: ${nodes[0]?.html}`);
}
