import { expect, test } from "../fixtures";
import { shown } from "../helpers";
import { flags } from "../protool/tool";
import type { StartOptions } from "../startApp";

const SCREEN = { width: 390, height: 500 };
const BAR = 48;

const PAGES: [name: string, start: StartOptions, openers: string[], end: string][] = [
  ["places", { as: "buyer" }, ["locationBar"], "locationListItem"],
  ["orders", { as: "seller", link: "/myorders/orders" }, [], "orderCard"],
  [
    "an agent's details",
    { as: "agencyOwner", flags, link: "/en/agencyPortal/agents" },
    ["agentCard-0"],
    "activeAds",
  ],
];

for (const [name, options, openers, end] of PAGES) {
  test(`what ends a page stands above the phone's own three buttons: ${name}`, async ({ page, start }) => {
    await start(options);
    for (const opener of openers) {
      await shown(page, opener).click();
    }
    await page.setViewportSize(SCREEN);
    await page.evaluate((bottom) => window.device.setInsets({ bottom }), BAR);
    const parts = page.getByTestId(end).filter({ visible: true });
    await parts.first().hover();
    await expect(async () => {
      await page.mouse.wheel(0, 5000);
      const { y = SCREEN.height, height = 0 } = (await parts.last().boundingBox()) ?? {};
      expect(y + height).toBeLessThanOrEqual(SCREEN.height - BAR);
    }).toPass({ timeout: 10_000 });
  });
}
