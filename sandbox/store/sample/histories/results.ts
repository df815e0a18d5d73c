/*
 * Stores extra ads for lists of results: seven featured ones with fixed oddities, then a large
 * number of plain phones. Both kinds go through one local helper that picks a town and a seller at
 * random. Towns are chosen from places that already have ads, so other ads must be stored first. A
 * town without geography is added at the end.
 */
import type { Ad } from "../../types.ts";
import type { Seller } from "../ads/index.ts";
import type { Scene } from "./index.ts";

/** With them the phones fill more pages than a search may turn. */
const FURTHER_PHONES = 960;
/**
 * Turns a dollar price into the secondary one: 120 dollars become 10,740,000.
 */
const POUNDS_A_DOLLAR = 89_500;

const withFields =
  (fields: Ad["extraFields"]) =>
  (ad: Ad): Ad => ({ ...ad, extraFields: { ...ad.extraFields, ...fields } });

/**
 * Replaces all invented documents with this one. Ad 57 gets a document with the ID 570.
 */
const withDocument =
  (tag: Ad["documents"][number]["tag"]) =>
  (ad: Ad): Ad => ({ ...ad, documents: [{ externalID: `${ad.id}0`, tag }] });

/** What cards can show and chance does not make, by category. */
const ODDITIES: readonly (readonly [category: string, change: (ad: Ad) => Ad])[] = [
  ["mobile-phones", withFields({ price: 0, price_type: "exchange" })],
  [
    "mobile-phones",
    withFields({ price: 120, price_type: "arranged", secondary_price: 120 * POUNDS_A_DOLLAR }),
  ],
  ["mobile-phones", withDocument("document")],
  ["motorcycles", withDocument("verified")],
  ["apartments-villas-for-rent", withDocument("managed")],
  ["apartments-villas-for-rent", withFields({ rental_period: "5" })],
  [
    "cars-for-sale",
    withFields({ price: 41_000, price_type: "price", payment_option: "3", down_payment: 12_500 }),
  ],
];

/** A town that is on no map: no circle can be drawn around it. */
function foundUnmappedTown({ locations }: Scene["tables"]): void {
  const neighbour = locations.find(({ slug }) => slug === "khiam");
  if (neighbour === undefined) {
    throw new Error("There is no place khiam");
  }
  const name = { en: "Ebel El Saqi", ar: "إبل السقي" };
  locations.put({ ...neighbour, id: 890, externalID: "2-890", slug: "ebel-el-saqi", name, geography: null });
}

/** Ads that are there for the lists of results. */
export function fillResults(
  { tables, random, factory, categories }: Scene,
  sellers: readonly Seller[],
): void {
  // Taken once, before new ads are stored. On an empty ads table no town would pass the filter
  // below and there would be nothing to pick from.
  const places = [...new Set(tables.ads.all().map(({ locationID }) => locationID))];
  const towns = tables.locations.filter(
    ({ id, level, roles }) => level >= 2 && roles.includes("allows_delivery") && places.includes(id),
  );
  const create = (slug: string, product: "featured" | null = null): Ad => {
    const planted = categories.find(({ category }) => category.slug === slug);
    if (planted === undefined) {
      throw new Error(`There is no category ${slug}`);
    }
    return factory.create({ planted, product, place: random.pick(towns), seller: random.pick(sellers) });
  };
  for (const [slug, change] of ODDITIES) {
    tables.ads.put(change(create(slug, "featured")));
  }
  for (let made = 0; made < FURTHER_PHONES; made++) {
    tables.ads.put(create("mobile-phones"));
  }
  // Comes after the ads, so none of those made here lies in the new town.
  foundUnmappedTown(tables);
}
