import type { Ad, Location } from "../../types.ts";
import type { PlantedCategory } from "../categories.ts";
import type { Random } from "../random.ts";
import type { AdFactory, Seller } from "./factory.ts";

export { AdFactory, type Seller } from "./factory.ts";

interface Market {
  random: Random;
  factory: AdFactory;
  categories: readonly PlantedCategory[];
  places: readonly Location[];
  sellers: readonly Seller[];
  agencySellers: (category: PlantedCategory) => readonly Seller[];
}

const USUAL_NUMBER = 36;
const ELITE_SHARE = 0.03;
const FEATURED_SHARE = 0.13;

/** Categories whose ads are counted out, so that pages of results have known shares of each product. */
const COUNTED_CATEGORIES: Record<string, { elite: number; featured: number; ordinary: number }> = {
  "washing-machines": { elite: 5, featured: 20, ordinary: 40 },
  televisions: { elite: 4, featured: 25, ordinary: 75 },
};

/** A category with few ads: three in one small place, the others ever farther away. */
const LONELY_PLACE = {
  category: "garden-outdoor",
  place: "naqoura-port",
  /** Degrees to the north and east: about 1, 4, 30, 80 and 200 kilometres. */
  others: [
    [0.009, 0],
    [0.036, 0],
    [0.24, 0.14],
    [0.66, 0.35],
    [1.53, 1.29],
  ],
} as const;

/** How many shares of the ads a region gets. */
const REGION_WEIGHT: Record<string, number> = {
  beirut: 8,
  "mount-lebanon": 8,
  "keserwan-jbeil": 4,
  "north-lebanon": 4,
  "south-lebanon": 3,
};

/** The places where people live, as often as their region weighs. */
function weighPlaces(places: readonly Location[]): Location[] {
  const byID = new Map(places.map((place) => [place.id, place]));
  const regionOf = (place: Location): Location => {
    const above = place.parentID === null ? undefined : byID.get(place.parentID);
    return place.level <= 1 || above === undefined ? place : regionOf(above);
  };
  return places
    .filter(({ level, slug }) => level >= 2 && slug !== LONELY_PLACE.place)
    .flatMap((place) => {
      const region = regionOf(place);
      return region.level === 1 ? Array<Location>(REGION_WEIGHT[region.slug] ?? 1).fill(place) : [];
    });
}

function productOf(slug: string, index: number, random: Random): "elite" | "featured" | null {
  const counted = COUNTED_CATEGORIES[slug];
  if (counted !== undefined) {
    return index < counted.elite ? "elite" : index < counted.elite + counted.featured ? "featured" : null;
  }
  const draw = random.next();
  return draw < ELITE_SHARE ? "elite" : draw < ELITE_SHARE + FEATURED_SHARE ? "featured" : null;
}

function numberOfAds({ category, seed }: PlantedCategory): number {
  const counted = COUNTED_CATEGORIES[category.slug];
  return counted ? counted.elite + counted.featured + counted.ordinary : (seed.ads ?? USUAL_NUMBER);
}

function sellLonely(market: Market, planted: PlantedCategory): Ad[] {
  const place = market.places.find(({ slug }) => slug === LONELY_PLACE.place);
  const origin = place?.geography;
  if (place === undefined || !origin) {
    throw new Error(`There is no place ${LONELY_PLACE.place}`);
  }
  const sell = (where: Location, geography: Ad["geography"]) =>
    market.factory.create({
      planted,
      place: where,
      seller: market.random.pick(market.sellers),
      changes: { geography },
    });
  const nearest = (lat: number, lng: number) =>
    market.places
      .filter(({ level, geography, id }) => level >= 2 && geography !== null && id !== place.id)
      .reduce((best, candidate) => {
        const away = ({ geography }: Location) =>
          geography ? Math.hypot(geography.lat - lat, geography.lng - lng) : Number.POSITIVE_INFINITY;
        return away(candidate) < away(best) ? candidate : best;
      });
  return [
    ...Array.from({ length: 3 }, () => sell(place, origin)),
    ...LONELY_PLACE.others.map(([north, east]) => {
      const geography = { lat: origin.lat + north, lng: origin.lng + east };
      return sell(nearest(geography.lat, geography.lng), geography);
    }),
  ];
}

/** Ads over all categories that have no sub-categories, and over the whole country. */
export function createAds(market: Market): Ad[] {
  const { random, factory, categories, places, sellers } = market;
  const homes = weighPlaces(places);
  const cities = homes.filter(({ level }) => level === 2);
  const leaves = categories.filter(({ seed }) => seed.fields !== undefined);
  return leaves.flatMap((planted) => {
    if (planted.category.slug === LONELY_PLACE.category) {
      return sellLonely(market, planted);
    }
    const agents = market.agencySellers(planted);
    const deepest = planted.category.locationDepthLimits?.max;
    return Array.from({ length: numberOfAds(planted) }, (_, index) =>
      factory.create({
        planted,
        place: random.pick(deepest === 2 ? cities : homes),
        seller: agents.length > 0 && random.chance(0.45) ? random.pick(agents) : random.pick(sellers),
        product: productOf(planted.category.slug, index, random),
      }),
    );
  });
}
