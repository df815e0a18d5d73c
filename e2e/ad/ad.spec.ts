import type { RunningSandbox } from "../../sandbox/server.ts";
import { button, expect, findPerson, follow, test } from "../fixtures";
import { leaveAndReturn, readAtRest, shown } from "../helpers";
import { heard } from "../listening/hear";
import { openCard } from "./steps";

const collectorsCar = ({ store }: RunningSandbox) => store.ads.find(({ photos }) => photos.length === 20);
const linkToCar = (sandbox: RunningSandbox) => `/en/ad/${collectorsCar(sandbox)?.externalID}`;

test("a buyer looks through a car's photos and sheets and calls from its description", async ({
  page,
  sandbox,
  start,
}) => {
  await start({ as: "buyer", link: linkToCar(sandbox) });
  await expect(page.getByTestId("adPrice")).toHaveText("USD 24,500");
  await button(page, "Photo 1 of 20").click();
  await page.getByTestId("gridImage").nth(1).click();
  await expect(page.getByRole("dialog").getByText("2/20")).toBeVisible();
  await expect(page.getByRole("dialog").getByRole("group", { name: "Photos" })).toBeFocused();
  // With Alt, an arrow key is the browser's own and turns no photo.
  for (const key of ["ArrowRight", "Alt+ArrowLeft", "ArrowRight"]) {
    await page.keyboard.press(key);
  }
  await expect(page.getByRole("dialog").getByText("4/20")).toBeVisible();
  await button(page, "Close").click();
  await button(page, "Back").click();

  await page.getByTestId("adDetailsView").getByText("See all").click();
  await expect(page.getByRole("dialog").getByTestId("detailsRow-seats")).toHaveText("5");
  await button(page, "Close").click();
  await expect(page.getByText("New cars for similar price")).toBeVisible();

  await page.getByTestId("seeAllMultipleEnum-Extra Features").click();
  await page.getByPlaceholder("Search Extra Features").fill("leather seats ");
  await expect(page.getByRole("dialog").getByText("Leather Seats")).toBeVisible();
  await button(page, "Close").click();

  await page.getByTestId("readMore").click();
  await expect(page.getByRole("dialog")).toContainText("< 8 litres in the city and > 5");
  await page.getByRole("dialog").getByTestId("descriptionPhone").click();
  await expect(page.getByRole("heading", { name: "+9613200301" })).toBeVisible();
});

test("an ad's seller shows after a lost answer; it is reported once and hidden; dead links say so", async ({
  page,
  sandbox,
  start,
}) => {
  sandbox.switches.addRule({ action: "fail", path: "/api/users/search/", status: 500, times: 1 });
  await start({ as: "buyer", link: linkToCar(sandbox) });
  await expect(page.getByTestId("viewProfile")).toContainText("Member since");
  for (const outcome of [/successfully reported/, /already reported/]) {
    await page.getByTestId("reportAdLink").click();
    await page.getByRole("radio", { name: "Fraud" }).click();
    await page.getByRole("textbox", { name: "Comment" }).fill("Asks for money first");
    await button(page, "Send").click();
    await expect(page.getByText(outcome)).toBeVisible();
    await expect.poll(async () => (await heard(page)).at(-1)).toMatch(outcome);
  }
  await page.getByTestId("hideAdLink").click();
  await expect(page.getByTestId("adDetails")).toHaveCount(0);
  await follow(page, linkToCar(sandbox));
  await expect(page.getByText("You removed this ad")).toBeVisible();
  await button(page, "Go back").click();
  await follow(page, "/ad/1?externalID=../../user/x");
  await expect(page.getByText("may be sold or removed")).toBeVisible();
});

test("on a small phone the message about a report stands above the sheet with its errors", async ({
  page,
  sandbox,
  start,
}) => {
  await start({ as: "buyer", link: linkToCar(sandbox), viewport: { width: 360, height: 640 } });
  await page.getByTestId("reportAdLink").click();
  await button(page, "Send").click();
  const toast = page.getByTestId("toast").filter({ hasText: "Please select a reason" });
  await expect(async () => {
    const [message, sheet] = await Promise.all([
      toast.boundingBox(),
      page.getByRole("dialog").locator("> *").boundingBox(),
    ]);
    expect(message?.y).toBeGreaterThanOrEqual(0);
    expect((message?.y ?? 0) + (message?.height ?? 0)).toBeLessThanOrEqual(sheet?.y ?? 0);
  }).toPass({ timeout: 5000 });
});

test("profiles open from links, narrowed to their place, and show all ads again", async ({
  page,
  sandbox,
  start,
}) => {
  sandbox.search.disturb({ action: "fail", index: "-ads-", times: 1 });
  await start({ link: `/en/profile/${collectorsCar(sandbox)?.userExternalID}/jounieh` });
  await expect(button(page, "Retry")).toBeVisible();
  await expect(page.getByText("published ads")).toHaveCount(0);
  await button(page, "Retry").click();
  await expect(page.getByText("Showing 8 ads")).toBeVisible();
  await page.getByText("30 published ads").click();
  await expect(page.getByText("Showing 30 ads")).toBeVisible();

  await follow(page, "/en/companies/501");
  await page.getByTestId("openFiltersButton").click();
  await page
    .getByText(/^(For )?rent$/i)
    .filter({ visible: true })
    .first()
    .click();
  await button(page, "Apply").click();
  await page.getByTestId("removeCategory").click();
  await expect(page.getByTestId("removeCategory")).toHaveCount(0);

  for (const link of ["/en/profile/nobody-by-this-name", "/en/companies/999999"]) {
    await follow(page, link);
    await expect(page.getByRole("heading", { name: "Profile not found!" })).toBeVisible();
    await button(page, "Go back").click();
    await expect(page.getByText("Profile not found!")).toHaveCount(0);
  }
});

test("an ad of a list says when it can't be loaded, and when it is gone", async ({
  page,
  sandbox,
  start,
}) => {
  const { ads } = sandbox.store;
  const car = collectorsCar(sandbox);
  const others = ads.filter(({ categoryID, state }) => categoryID === car?.categoryID && state === "active");
  const [, vanished] = ["Unlucky saloon", "Vanished saloon"].map((name, index) =>
    ads.update(others[index]?.externalID ?? "", { title: { en: name, ar: "" } }),
  );
  await start({ as: "buyer", link: "/en/vehicles/cars-for-sale/q-saloon/" });
  sandbox.switches.addRule({ action: "fail", path: "external_id=", status: 500, times: 1 });
  await openCard(page, "Unlucky saloon");
  await expect(page.getByText("There was a problem loading the ad")).toBeVisible();
  await button(page, "Retry").click();
  await expect(page.getByTestId("description")).toBeVisible();
  await button(page, "Back").click();

  await expect(page.getByTestId("adDetails")).toHaveCount(0);
  ads.remove(vanished?.externalID ?? "");
  await page.getByText("Vanished saloon").first().click();
  await expect(page.getByText("may be sold or removed")).toBeVisible();
});

test("of many ads opened one from another only the top pages are drawn, and the lowest comes back as it was", async ({
  page,
  sandbox,
  start,
}) => {
  const car = collectorsCar(sandbox);
  const others = sandbox.store.ads.filter(
    ({ state, externalID }) => state === "active" && externalID !== car?.externalID,
  );
  await start({ as: "buyer", link: linkToCar(sandbox) });
  const area = page.getByTestId("adDetails").filter({ visible: true });
  const carousel = area.getByTestId("relatedAdsCarousel").first();
  await expect(page.getByText("New cars for similar price")).toBeVisible();
  const place = async () => [
    await area.evaluate(({ scrollTop }) => scrollTop),
    await carousel.evaluate(({ scrollLeft }) => scrollLeft),
  ];
  // What is still to come may leave no room to scroll yet.
  await expect(async () => {
    await area.evaluate((element) => Object.assign(element, { scrollTop: 900 }));
    await carousel.evaluate((element) => Object.assign(element, { scrollLeft: 300 }));
    expect(await place()).toEqual([900, 300]);
  }).toPass();
  for (const { externalID, title } of others.slice(0, 4)) {
    await follow(page, `/en/ad/${externalID}`);
    await expect(area.getByRole("heading", { name: title.en, exact: true })).toBeVisible();
  }
  await expect(page.getByTestId("adDetails")).toHaveCount(5);
  await expect(page.getByTestId("clickableGallery")).toHaveCount(3);

  for (const { title } of [...others.slice(0, 3).reverse()]) {
    await button(page, "Back").click();
    await expect(area.getByRole("heading", { name: title.en, exact: true })).toBeVisible();
  }
  await button(page, "Back").click();
  await expect(page.getByText("New cars for similar price")).toBeVisible();
  await expect.poll(place).toEqual([900, 300]);
});

test("under an ad that has no like nothing pretends to look for related ones when its buyer comes back", async ({
  page,
  sandbox,
  start,
}) => {
  const { ads } = sandbox.store;
  const car = collectorsCar(sandbox);
  ads.update(car?.externalID ?? "", { extraFields: { ...car?.extraFields, price: 90_000_000 } });
  await start({ as: "buyer", link: linkToCar(sandbox) });
  const related = page.getByTestId("relatedAds");
  await expect(page.getByTestId("reportAdLink")).toBeVisible();
  await expect(related).toHaveCount(0);
  await follow(page, `/en/ad/${ads.find(({ photos }) => photos.length === 7)?.externalID}`);
  await expect(related.first()).toBeVisible();

  sandbox.search.disturb({ action: "delay", delay: 3000 });
  const search = page.waitForRequest(/_msearch/);
  await button(page, "Back").click();
  await search;
  await page.waitForTimeout(500);
  expect(await related.count()).toBe(0);
});

test("whoever looks at a photo that its seller removes sees the one that is left", async ({
  page,
  sandbox,
  start,
}) => {
  const { externalID = "", photos = [] } = collectorsCar(sandbox) ?? {};
  await start({ as: "buyer", link: linkToCar(sandbox) });
  const gallery = page.getByTestId("gallery");
  for (const number of [2, 3]) {
    await gallery.getByRole("group", { name: "Photos" }).press("ArrowRight");
    await expect(gallery).toContainText(`${number}/20`);
  }
  sandbox.store.ads.update(externalID, { photos: photos.slice(0, 1) });
  await leaveAndReturn(page);
  await expect(gallery).toContainText("1/1");
  await expect(gallery.getByRole("button", { name: "Photo 1 of 1" })).toBeInViewport();
});

test("quick steps between lists and ads ask nobody for the saved ads, whose own list shows them as they are now", async ({
  page,
  sandbox,
  start,
}) => {
  const car = collectorsCar(sandbox);
  const { externalID = "" } = car ?? {};
  sandbox.store.profiles.update(findPerson(sandbox, "buyer").externalID, { favorites: [externalID] });
  // However slow the machine is, the steps are quick ones.
  await page.clock.setFixedTime(new Date());
  await start({ as: "buyer" });
  const countAtRest = () => readAtRest(async () => sandbox.requests.list("/favorites/").length);
  const before = await countAtRest();
  await shown(page, "adListItem").first().click();
  await expect(shown(page, "adTitle")).toBeVisible();
  await countAtRest();
  await page.goBack();
  expect(await countAtRest()).toBe(before);

  sandbox.store.ads.update(externalID, { title: { en: "Sold as seen", ar: "" } });
  await follow(page, "/en/myfavorites");
  await expect(page.getByText("Sold as seen")).toBeVisible();
});
