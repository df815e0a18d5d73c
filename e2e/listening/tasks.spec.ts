import { expect, findPerson, test } from "../fixtures";
import { shown, tab } from "../helpers";
import { expectScreen, heard, tabTo } from "./hear";

test("my ads are met in their order, and one is deleted without taking it for the next", async ({
  page,
  sandbox,
  start,
}) => {
  const user = findPerson(sandbox, "seller").externalID;
  const own = () => sandbox.store.ads.filter(({ userExternalID }) => userExternalID === user);
  const count = own().length;
  await start({ as: "seller" });
  await tab(page, "My Ads").press("Enter");
  const cards = shown(page, "adListItem");
  await expect(cards).toBeVisible();
  const titles = (await tabTo(page, /^Remove: .*brass/)).filter((name) => name.startsWith("Remove: "));
  expect(new Set(titles).size).toBe(titles.length);
  const subject = (titles.at(-1) ?? "").replace("Remove: ", "");

  await page.keyboard.press("Enter");
  await expect(page.getByRole("alertdialog")).toHaveAccessibleName(new RegExp(subject));
  await tabTo(page, /^Delete$/);
  await page.keyboard.press("Enter");
  await expectScreen(page, "My Ads");
  expect((await heard(page)).filter((text) => text.includes(subject))).toEqual([`Deleted: ${subject}`]);
  expect(own().filter(({ title }) => title.en === subject)).toEqual([]);
  expect(own()).toHaveLength(count - 1);
});
