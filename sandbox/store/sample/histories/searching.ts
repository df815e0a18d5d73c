/*
 * Adds three categories that branch off existing ones, and two saved searches for the known buyer.
 * A branch copies its source category and takes over some ads of strangers, so the ads of known
 * people keep their category. The ads have to be stored before the branches are made, or there is
 * nothing to move.
 */
import type { Ad, Category } from "../../types.ts";
import type { Scene } from "./index.ts";

const FIRST_CATEGORY_ID = 901;
/**
 * An upper limit: if fewer ads match, all of them move.
 */
const MOVED_ADS = 8;
const VILLA = "2";

export function findCategory({ tables }: Scene, slug: string): Category {
  const category = tables.categories.find((one) => one.slug === slug);
  if (category === undefined) {
    throw new Error(`There is no category ${slug}`);
  }
  return category;
}

/** Active ads that can be changed without touching a known person's story. */
export function findStrangersAds({ tables, known }: Scene, { id }: Category): Ad[] {
  const knownIDs = Object.values(known).map(({ externalID }) => externalID);
  return tables.ads.filter(
    (ad) => ad.categoryID === id && ad.state === "active" && !knownIDs.includes(ad.userExternalID),
  );
}

/** A sibling that takes over some of the category's ordinary ads. */
function branchOff(
  scene: Scene,
  from: Category,
  own: Pick<Category, "id" | "slug" | "name">,
  belongs: (ad: Ad) => boolean = () => true,
): void {
  const { tables } = scene;
  // The source is among the siblings counted, and the new category is not stored yet. With three
  // siblings it gets 4, the last position.
  const displayPriority = tables.categories.filter(({ parentID }) => parentID === from.parentID).length + 1;
  tables.categories.put({
    ...from,
    ...own,
    externalID: String(own.id),
    nameShort: null,
    roles: [],
    displayPriority,
  });
  // Takes matching ads from the end of the list. Delivery information is dropped along with the
  // old category.
  for (const ad of findStrangersAds(scene, from).filter(belongs).slice(-MOVED_ADS)) {
    tables.ads.put({ ...ad, categoryID: own.id, deliveryInformation: null });
  }
}

/** One slug under both purposes, and a category without any field. */
export function addOddCategories(scene: Scene): void {
  const { tables } = scene;
  ["sale", "rent"].forEach((purpose, position) => {
    const from = findCategory(scene, `apartments-villas-for-${purpose}`);
    const id = FIRST_CATEGORY_ID + position;
    branchOff(
      scene,
      from,
      { id, slug: "houses", name: { en: "Houses", ar: "منازل" } },
      (ad) => ad.extraFields.type === VILLA,
    );
    for (const field of tables.fields.filter(({ categoryID }) => categoryID === from.id)) {
      // The table grows with each put, so the ID rises each time: with 50 fields stored, category
      // 901 gets 90150, then 90151.
      tables.fields.put({ ...field, id: tables.fields.all().length + id * 100, categoryID: id });
    }
  });
  // No fields are copied for this one, which leaves it without any.
  branchOff(scene, findCategory(scene, "antiques-collections"), {
    id: FIRST_CATEGORY_ID + 2,
    slug: "other-hobbies",
    name: { en: "Other Hobbies", ar: "هوايات أخرى" },
  });
}

/** The buyer's saved searches, with their records as an English app would have sent them. */
export function saveSearches(scene: Scene): void {
  const { tables, known } = scene;
  // Names are flattened to English here, while the search itself keeps its name in both languages.
  const category = (slug: string) => {
    const { id, externalID, level, name } = findCategory(scene, slug);
    return { id, externalID, level, slug, name: name.en, displayName: name.en, children: [] };
  };
  const city = tables.locations.find(({ slug }) => slug === "beirut");
  // Stays undefined if there is no such city; the search is saved all the same.
  const location = city && { id: city.id, externalID: city.externalID, slug: city.slug, name: city.name.en };
  const searches = [
    {
      name: { en: "Cars for Sale in Beirut", ar: "سيارات للبيع في بيروت" },
      params: {
        category: category("cars-for-sale"),
        location,
        locationRadius: "15",
        extraFields: { price: { min: 5000, max: 30_000 }, year: { min: 2014, max: null }, transmission: "1" },
      },
    },
    {
      name: { en: "iphone in All country", ar: "آيفون في كل أنحاء البلد" },
      params: { category: category("mobile-phones"), freeTextQuery: "iphone", extraFields: {} },
    },
  ];
  searches.forEach(({ name, params }, position) => {
    tables.savedSearches.put({ id: position + 1, userExternalID: known.buyer.externalID, name, params });
  });
}
