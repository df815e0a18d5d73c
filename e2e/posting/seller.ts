import type { Locator, Page } from "@playwright/test";
import sharp from "sharp";
import type { RunningSandbox } from "../../sandbox/server.ts";
import type { Ad } from "../../sandbox/store/index.ts";
import { shown } from "../helpers";

export { shown };

export const pressText = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).filter({ visible: true }).last().click();

export const thumbnails = (page: Page): Locator => page.getByTestId(/^imageItem-/);

export const photo = async (background: string, width = 1600, height = 1200) => ({
  name: `${background}.jpg`,
  mimeType: "image/jpeg",
  buffer: await sharp({ create: { width, height, channels: 3, background } })
    .jpeg()
    .toBuffer(),
});

export async function pickPhotos(page: Page, photos: Awaited<ReturnType<typeof photo>>[]): Promise<void> {
  await shown(page, "addMoreImages").click();
  const chooser = page.waitForEvent("filechooser");
  await page.getByText(/^(Pick from gallery|اختر من المعرض)$/).click();
  await (await chooser).setFiles(photos);
}

export type Language = "en" | "ar";

/** From the sell tab down to the form of a category. */
export async function openForm(
  page: Page,
  { store }: RunningSandbox,
  slug: string,
  language: Language = "en",
) {
  await page.getByTestId("sellButton").click();
  const path = [];
  for (
    let at = store.categories.find((one) => one.slug === slug);
    at;
    at = store.categories.get(at.parentID ?? 0)
  ) {
    path.unshift(at);
  }
  for (const { name, nameShort } of path) {
    const row = page
      .getByText(name[language], { exact: true })
      .or(page.getByText((nameShort ?? name)[language], { exact: true }));
    await row.filter({ visible: true }).last().click();
  }
  await shown(page, "field-title").waitFor();
}

export const type = (page: Page, attribute: string, text: string) =>
  shown(page, `field-${attribute}`).getByRole("textbox").fill(text);

export async function choose(page: Page, attribute: string, label: string): Promise<void> {
  await shown(page, `field-${attribute}`).getByRole("button").click();
  await pressText(page, label);
}

export const pressChip = (page: Page, attribute: string, value: string) =>
  shown(page, `field-${attribute}`).getByTestId(`singleSelectionElement-${value}`).click();

/** Finds a place that has none beneath it in the location picker. */
export async function pickPlace(page: Page, name = "USEK Campus"): Promise<void> {
  await shown(page, "field-location").getByRole("button").click();
  await page
    .getByRole("combobox", { name: /^Search area/ })
    .filter({ visible: true })
    .last()
    .fill(name);
  await page
    .getByRole("option", { name: new RegExp(`^${name}`) })
    .filter({ visible: true })
    .first()
    .click();
}

export async function describeThing(page: Page, title = "Olive wood bench"): Promise<void> {
  await type(page, "title", title);
  await type(page, "description", "Looked after well, and ready to be picked up.");
}

/** Gives the user a live ad of the category. */
export function giveAd({ store }: RunningSandbox, name: string, slug: string, skip = 0): Ad {
  const user = store.users.find((one) => one.name === name);
  const categoryID = store.categories.find((one) => one.slug === slug)?.id;
  const ads = store.ads.filter(
    (ad) =>
      ad.categoryID === categoryID &&
      ad.state === "active" &&
      ad.photos.length > 0 &&
      Number(ad.extraFields.price) > 0,
  );
  return store.ads.put({
    ...(ads[skip] as Ad),
    userExternalID: user?.externalID ?? "",
    agencyExternalID: null,
    agentExternalID: null,
    activeProducts: {},
    contactInfo: {
      name,
      mobile: user?.phoneNumber ?? "",
      roles: ["show_phone_number", "allow_chat_communication"],
    },
  });
}
