import type { Page } from "@playwright/test";
import { expect, test } from "../fixtures";
import { CARS, readResults, searchText, shown } from "./results";

const ROADS: [road: string, title: RegExp, walk: (page: Page) => Promise<void>][] = [
  ["a typed text", /for samsung/, (page) => searchText(page, "samsung")],
  [
    "a suggestion",
    /for .*sofa/,
    async (page) => {
      await shown(page, "adsSearchBar").click();
      await shown(page, "freeTextInput").fill("sofa");
      await shown(page, "freeTextHit").first().click();
    },
  ],
  [
    "a text without suggestions",
    /for sofa beirut/,
    async (page) => {
      await shown(page, "adsSearchBar").click();
      await shown(page, "freeTextInput").fill("sofa beirut");
      await shown(page, "searchTypedText").click();
    },
  ],
  [
    "a popular category",
    /in Laptops/,
    async (page) => {
      await shown(page, "adsSearchBar").click();
      await shown(page, "popularCategory-Laptops").click();
    },
  ],
];

for (const [road, title, walk] of ROADS) {
  test(`${road} keeps only the place of the last search`, async ({ page, start }) => {
    await start({ link: `${CARS}toyota/beirut/?filter=price_max_900000,transmission_eq_1` });
    const chips = ["makeModelChip", "priceChip", "moreFiltersChip"].map((name) => shown(page, name));
    for (const chip of chips) {
      await expect(chip).toBeVisible();
    }
    await expect(shown(page, "locationChip")).toContainText("Beirut");
    await walk(page);
    await expect(shown(page, "searchSummary")).toHaveText(title);
    await readResults(page);
    await expect(shown(page, "locationChip")).toContainText("Beirut");
    for (const chip of chips) {
      await expect(chip).toHaveCount(0);
    }
  });
}
