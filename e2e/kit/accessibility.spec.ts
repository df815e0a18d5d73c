import { findBarriers } from "../barriers";
import { expect, findPerson, follow, test } from "../fixtures";
import { shown } from "../helpers";
import { openShowcase } from "../showcase";

for (const title of ["Surfaces", "Overlays", "Rows", "Messages", "Scrolling", "Progress"]) {
  test(`the components of the page "${title}" have names and can be reached`, async ({ page }) => {
    await openShowcase(page, title);
    await expect(page.getByRole("button").first()).toBeVisible();
    expect(await findBarriers(page)).toEqual([]);
  });
}

test("the fullest screens have names for everything and can be reached", async ({ page, sandbox, start }) => {
  const { externalID: seller } = findPerson(sandbox, "seller");
  const cars = sandbox.store.categories.find(({ slug }) => slug === "cars-for-sale");
  const [own, other] = [true, false].map((isOwn) =>
    sandbox.store.ads.find(
      ({ categoryID, state, userExternalID }) =>
        categoryID === cars?.id && state === "active" && (userExternalID === seller) === isOwn,
    ),
  );
  await start({ as: "seller" });
  const screens = {
    "/en/vehicles/cars-for-sale/": "adListItem",
    [`/en/ad/x-ID${other?.externalID}.html`]: "adDetails",
    [`/edit/${own?.externalID}`]: "field-location",
    "/chat": "tabBar",
  };
  for (const [link, content] of Object.entries(screens)) {
    await follow(page, link);
    await expect(shown(page, content)).toBeVisible();
    expect(await findBarriers(page)).toEqual([]);
  }
});
