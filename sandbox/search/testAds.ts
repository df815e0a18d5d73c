import type { AdDocument, LocationDocument, QueryDocument } from "./documents.ts";

interface Node {
  id: number;
  externalID: string;
  name: string;
  name_l1: string;
  slug: string;
  slug_l1: string;
  level: number;
}

const node = (id: number, level: number, name: string, name_l1: string): Node => {
  const slug = name.toLowerCase().replaceAll(" ", "-");
  return { id, externalID: `${level}-${id}`, name, name_l1, slug, slug_l1: slug, level };
};

const LEBANON = node(1, 0, "Lebanon", "لبنان");
const REGIONS = [node(10, 1, "Beirut", "بيروت"), node(11, 1, "North", "الشمال")];
const CITIES = [
  node(20, 2, "Achrafieh", "الأشرفية"),
  node(21, 2, "Hamra", "الحمرا"),
  node(22, 2, "Tripoli", "طرابلس"),
];
const PLACES = [
  { path: [LEBANON, REGIONS[0], CITIES[0]], lat: 33.887, lng: 35.52 },
  { path: [LEBANON, REGIONS[0], CITIES[1]], lat: 33.896, lng: 35.48 },
  { path: [LEBANON, REGIONS[1], CITIES[2]], lat: 34.436, lng: 35.84 },
] as { path: Node[]; lat: number; lng: number }[];

const VEHICLES = node(100, 0, "Vehicles", "مركبات");
const CARS = node(101, 1, "Cars for sale", "سيارات للبيع");
const MOBILES = node(200, 0, "Mobiles", "موبايلات");
const PHONES = node(201, 1, "Mobile phones", "هواتف");

const CAR_NAMES = [
  { make: "bmw", label: "BMW", arabic: "بي إم دبليو", model: "x5" },
  { make: "toyota", label: "Toyota", arabic: "تويوتا", model: "corolla" },
];

const pickFrom = <Entry>(list: readonly Entry[], index: number): Entry => list[index % list.length] as Entry;

/** Ads spread evenly over products, places and categories, so that tests can count them. */
export function createAd(id: number, changes: Partial<AdDocument> = {}): AdDocument {
  const place = pickFrom(PLACES, id);
  const isCar = id % 2 === 0;
  const car = pickFrom(CAR_NAMES, id >> 1);
  const category = isCar ? [VEHICLES, CARS] : [MOBILES, PHONES];
  const product = id % 10 === 0 ? "elite" : id % 10 < 4 ? "featured" : null;
  return {
    id,
    externalID: `ad-${id}`,
    format: "lite",
    title: isCar ? `Clean ${car.label} ${2000 + (id % 25)}` : `Apple iPhone ${10 + (id % 6)} like new`,
    title_l1: isCar ? `سيارة ${car.arabic} نظيفة` : "آيفون بحالة ممتازة",
    slug: `ad-${id}`,
    purpose: "for-sale",
    state: "active",
    product,
    productScore: product === "elite" ? 2 : product === "featured" ? 1 : 0,
    price: 100 + (id % 97),
    extraFields: {
      price: id % 13 === 0 ? null : 100 + (id % 97),
      ...(isCar ? { make: car.make, model: car.model, year: 2000 + (id % 25) } : {}),
      ...(id % 3 === 0 ? { features: ["abs", "airbag"] } : {}),
    },
    formattedExtraFields: isCar
      ? [
          {
            attribute: "make",
            name: "Make",
            name_l1: "الصنع",
            formattedValue: car.label,
            formattedValue_l1: car.arabic,
          },
        ]
      : [],
    category,
    location: place.path,
    photoCount: 0,
    videoCount: 0,
    panoramaCount: 0,
    documentCount: 0,
    documentsTags: [],
    userExternalID: `user-${id % 7}`,
    agency: null,
    contactInfo: { name: "Rana", mobile: "+96170000000", roles: [] },
    createdAt: 1_700_000_000 + id,
    updatedAt: 1_700_000_000 + id,
    timestamp: 1_700_000_000 + (id % 1000),
    expiresAt: 1_800_000_000,
    geography: { lat: place.lat, lng: place.lng },
    geo_point: [place.lng, place.lat],
    ...changes,
  };
}

export const createAds = (count: number) => Array.from({ length: count }, (_, index) => createAd(index + 1));

const inEnglish = ({ name_l1: _name, slug_l1: _slug, ...entry }: Node) => entry;

export function createLocations(): LocationDocument[] {
  const all = PLACES.flatMap(({ path, lat, lng }) =>
    path.map((entry, depth) => ({
      ...inEnglish(entry),
      hierarchy: path.slice(0, depth + 1).map(inEnglish),
      hasChildren: depth < 2,
      geography: { lat, lng },
    })),
  );
  return [...new Map(all.map((location) => [location.id, location])).values()];
}

export const createQueries = (): QueryDocument[] =>
  [
    { input: "iPhone 13", adCount: 40 },
    { input: "used iPhone", adCount: 90 },
    { input: "iPhone 13", adCount: 20, category: [MOBILES, PHONES] },
    { input: "iPad", adCount: 10, category: [MOBILES, PHONES] },
    { input: "bike", adCount: 70 },
    { input: "شقة للإيجار", adCount: 30 },
  ].map(({ input, ...query }, index) => ({ id: index + 1, query: { input }, ...query }));

export const HAMRA = { lat: 33.896, lng: 35.48 };

/** Kilometres around Hamra. */
export const circle = (radius: number) => ({ areaUnit: "km" as const, radius, coordinates: HAMRA });

/** Whether the ad lies in the towns around Hamra; the others are 70 km away. */
export const isAround = ({ geography }: AdDocument) => geography?.lng !== 35.84;
