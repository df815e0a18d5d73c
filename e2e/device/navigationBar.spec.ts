import { expect, test } from "../fixtures";
import { shown } from "../helpers";
import { flags } from "../protool/tool";
import type { StartOptions } from "../startApp";

const SCREEN = { width: 390, height: 500 };
const BAR = 48;

const PAGES: [name: string, start: StartOptions, openers: string[], end: string][] = [
  ["places", { as: "buyer" }, ["locationBar"], '[data-testid="locationListItem"]'],
  ["orders", { as: "seller", link: "/myorders/orders" }, [], '[data-testid="orderCard"]'],
  ["cars", { as: "buyer" }, ["cars-verticals"], 'iframe[title="Autos"]'],
  [
    "an agent's details",
    { as: "agencyOwner", flags, link: "/en/agencyPortal/agents" },
    ["agentCard-0"],
    '[data-testid="activeAds"]',
  ],
  [
    "an ad's place",
    { as: "buyer", link: "/en/electronics-home-appliances/televisions/" },
    ["adTitle", "map"],
    '[data-testid="mapView"]',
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
    const parts = page.locator(end).filter({ visible: true });
    await parts.first().hover();
    await expect(async () => {
      await page.mouse.wheel(0, 5000);
      const { y = SCREEN.height, height = 0 } = (await parts.last().boundingBox()) ?? {};
      expect(y + height).toBeLessThanOrEqual(SCREEN.height - BAR);
    }).toPass({ timeout: 10_000 });
  });
}
