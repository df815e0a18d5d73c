import type { Location } from "../store/index.ts";

const LARGE_TOWNS = new Set([
  "beirut",
  "tripoli",
  "saida",
  "tyre",
  "zahle",
  "baalbek",
  "jounieh",
  "jbeil",
  "nabatieh-city",
  "halba",
  "dubai",
  "limassol",
]);
const [COUNTRY, REGION, LARGE_TOWN, TOWN] = [0, 1, 2, 3];

function rankOf({ level, slug }: Location): number {
  if (LARGE_TOWNS.has(slug)) {
    return LARGE_TOWN;
  }
  return level === 0 ? COUNTRY : level === 1 ? REGION : TOWN + level - 2;
}

/** The names on the map. They aren't part of the tiles, so that each reader sees them in their own language. */
export const createPlaceList = (locations: readonly Location[]) => ({
  attribution: "© OpenStreetMap",
  places: locations
    .filter(({ slug }) => slug !== "international")
    .flatMap((location) => {
      const { name, geography } = location;
      return geography
        ? [{ name, latitude: geography.lat, longitude: geography.lng, rank: rankOf(location) }]
        : [];
    }),
});
