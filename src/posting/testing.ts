import { eventually, type TestApp } from "src/app/testing";
import { selectCategoryBySlug } from "src/categories";
import type { Location } from "src/domain";
import { fetchLocationBySlug } from "src/locations";
import { MainRoutes } from "src/navigation";
import { files } from "src/platform/files";
import { imageResizer } from "src/platform/imageResizer";
import { keyboard } from "src/platform/keyboard";
import { afterEach, beforeEach, expect, vi } from "vitest";
import type { Ad } from "../../sandbox/store/index.ts";
import { clearDraftAd, createAd, editAd, insertPhotos, updateDraftAdField } from "./actions";
import { selectIsAnyImageUploading } from "./selectors";

/** Lets photos be picked, made smaller and uploaded. To be called once a file. */
export function fakePhotos(): void {
  beforeEach(() => {
    vi.spyOn(imageResizer, "resize").mockImplementation(async (address) => `${address}-small`);
    vi.spyOn(files, "exists").mockResolvedValue(true);
    vi.spyOn(files, "read").mockResolvedValue(
      new Blob(['<svg xmlns="http://www.w3.org/2000/svg" width="8" height="6"/>']),
    );
    vi.spyOn(keyboard, "dismiss").mockReturnValue();
  });
  afterEach(() => vi.restoreAllMocks());
}

export type Run = Pick<TestApp, "dispatch" | "select" | "run" | "navigation">;

export const picked = (externalID: string, width = 4000) => ({
  externalID,
  url: `file:///${externalID}`,
  width,
  height: 3000,
});
export const uploadsEnd = (app: Run) =>
  eventually(() => expect(app.select(selectIsAnyImageUploading)).toBe(false));
export const arrivesAt = (app: Run, name: string) =>
  eventually(() => expect(app.navigation.current().name).toBe(name));

const FIELDS = {
  "garden-outdoor": { new_used: "2" },
  "antiques-collections": { new_used: "2" },
  bicycles: { new_used: "2" },
  "mobile-accessories": { new_used: "2" },
  boats: { new_used: "2" },
  "land-for-sale": { ft: 400 },
};
export type Slug = keyof typeof FIELDS;

/** A new ad that only has to be published. */
export async function fillDraft(app: Run, slug: Slug): Promise<void> {
  const category = app.select((state) => selectCategoryBySlug(state, slug)) ?? null;
  const [location] = await app.run(fetchLocationBySlug, "achrafieh");
  app.dispatch(clearDraftAd());
  app.dispatch(updateDraftAdField("category", category));
  app.dispatch(createAd(category?.id ?? 0));
  app.dispatch(updateDraftAdField("title", "A fine thing"));
  app.dispatch(updateDraftAdField("description", "Looked after well, and for sale now."));
  app.dispatch(updateDraftAdField("location", location as Location));
  for (const [attribute, value] of Object.entries({ ...FIELDS[slug], price: 120, price_type: ["price"] })) {
    app.dispatch(updateDraftAdField(`extraFields.${attribute}`, value));
  }
  app.dispatch(insertPhotos([picked("front")]));
  await uploadsEnd(app);
}

/** Makes a live ad of a category the user's own, and loads it into the edit form. */
export async function startEditing(app: TestApp, changes: Partial<Ad> = {}): Promise<Ad> {
  const { store } = app.sandbox;
  const categoryID = store.categories.find(({ slug }) => slug === "toys")?.id;
  const found = store.ads.find(
    (ad) => ad.categoryID === categoryID && ad.photos.length > 0 && !ad.deliveryInformation,
  );
  const { externalID = "" } = found ?? {};
  const { externalID: userExternalID, name, phoneNumber } = app.person("buyer");
  const contactInfo = { name, mobile: phoneNumber ?? "", roles: [] };
  store.ads.update(externalID, { userExternalID, contactInfo, activeProducts: {}, ...changes });
  app.dispatch(editAd({ externalID }));
  await arrivesAt(app, MainRoutes.EDIT_AD_FORM);
  return store.ads.get(externalID) as Ad;
}
