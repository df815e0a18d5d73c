import { expect, test } from "../fixtures";
import { CARS, readResults, shown } from "./results";

test("the price sheet changes nothing by its backdrop, takes an emptied bound, and removes the chip by 'Reset'", async ({
  page,
  start,
}) => {
  await start({ as: "buyer", link: `${CARS}?filter=price_min_1500` });
  await shown(page, "priceChip").click();
  await shown(page, "minInput-Price").fill("7000");
  await page.getByTestId("modalBackground").click({ position: { x: 20, y: 20 } });
  await expect(shown(page, "priceChip")).toHaveText("USD 1,500 - Any");

  await shown(page, "priceChip").click();
  await shown(page, "maxInput-Price").fill("9000");
  await shown(page, "minInput-Price").fill("");
  // On a phone, and by a screen reader, a button is pressed while the field keeps the focus.
  await shown(page, "submitButton").dispatchEvent("click");
  await expect(shown(page, "priceChip")).toHaveText("Any - USD 9,000");

  await shown(page, "priceChip").click();
  await shown(page, "resetFilters").click();
  await shown(page, "submitButton").click();
  await expect(shown(page, "resetFilters")).toHaveCount(0);
  await readResults(page);
  await expect(shown(page, "priceChip")).toHaveCount(0);
});

test("a search that finds nothing in its place offers a wider one", async ({ page, start, sandbox }) => {
  const { ads, categories, locations } = sandbox.store;
  const dogs = categories.find(({ slug }) => slug === "dogs")?.id;
  const idOf = (place: string) => locations.find(({ slug }) => slug === place)?.id ?? 0;
  for (const ad of ads.filter(({ categoryID }) => categoryID === dogs)) {
    ads.put({ ...ad, locationID: idOf("achrafieh") });
  }
  await start({ as: "buyer", link: "/en/pets/dogs/hamra/" });
  await expect(shown(page, "noResults")).toBeVisible();
  await shown(page, "expandSearchButton-10").click();
  await readResults(page);
  await expect(shown(page, "locationRadiusChip")).toHaveText("+10 km");
});
