import { slugOf } from "../slug.ts";
import type { Location } from "../types.ts";
import { ABROAD, LEBANON } from "./places.ts";

/** Nothing is sold by freight from here: the category with this slug is closed in these places. */
const CLOSED: Record<string, string> = { "naqoura-port": "boats" };
const WITHOUT_DELIVERY = new Set(["naqoura", "wadi-khaled", "hermel", "labweh", "rachaya"]);

interface PlaceSeed extends Location {
  /** The slug of a category that may not be posted here. */
  closedCategory?: string;
}

const root = (id: number, slug: string, en: string, ar: string, lat: number, lng: number): Location => ({
  id,
  externalID: `0-${id}`,
  parentID: null,
  level: 0,
  slug,
  name: { en, ar },
  geography: { lat, lng },
  roles: id === 1 ? ["allows_delivery"] : [],
});

/** Adds the places of an indented list below a root; two blanks go one level down. */
function placesBelow(parent: Location, list: string, firstID: number): PlaceSeed[] {
  const path: Location[] = [parent];
  const places: PlaceSeed[] = [];
  for (const line of list.split("\n").filter((text) => text.trim() !== "")) {
    const level = line.search(/\S/) / 2 + 1;
    const [en = "", ar = "", coordinates = ""] = line.trim().split("|");
    const [lat, lng] = coordinates.split(",").map(Number);
    const above = path.findLast((place) => place.level < level) ?? parent;
    const id = firstID + places.length;
    const slug = slugOf(en);
    const place: PlaceSeed = {
      id,
      externalID: `${level}-${id}`,
      parentID: above.id,
      level,
      slug,
      name: { en, ar },
      geography: lat !== undefined && lng !== undefined && coordinates !== "" ? { lat, lng } : null,
      roles: parent.id === 1 && !WITHOUT_DELIVERY.has(slug) ? ["allows_delivery"] : [],
      closedCategory: CLOSED[slug],
    };
    path.length = path.indexOf(above) + 1;
    path.push(place);
    places.push(place);
  }
  return places;
}

export function createLocations(): PlaceSeed[] {
  const lebanon = root(1, "lebanon", "Lebanon", "لبنان", 33.8547, 35.8623);
  const abroad = root(2, "international", "International", "الخارج", 25.2048, 55.2708);
  return [lebanon, ...placesBelow(lebanon, LEBANON, 10), abroad, ...placesBelow(abroad, ABROAD, 900)];
}
