import AxeBuilder from "@axe-core/playwright";
import type { Page } from "@playwright/test";

/** What keeps people with a keyboard or a screen reader out of the page, each with an element that has the fault. */
export async function findBarriers(page: Page): Promise<string[]> {
  const { violations } = await new AxeBuilder({ page })
    .withTags(["wcag2a", "wcag2aa"])
    // The contrast of some pairs is given with the brand's colours.
    .disableRules("color-contrast")
    // Frames hold pages of others. Without them one run within the page will do, which takes far less time.
    .exclude("iframe")
    .setLegacyMode()
    .analyze();
  return violations.map(({ id, nodes }) => `${id}: ${nodes[0]?.html}`);
}
