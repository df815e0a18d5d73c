/*
 * Turns lists of places into the road lines of the map. Each text names its stops in order;
 * createRoads looks up their positions, projects them and has meander bend the line between them,
 * while the coastal motorway comes from the coast's own points. Both ways end in toRoad, which
 * rounds the points first and then puts the box around the rounded ones.
 */
import type { Location } from "../store/index.ts";
import { type Box, boxAround, meander, type Point, project, round } from "./geometry.ts";
import { coast } from "./land.ts";

export interface Road {
  kind: "motorway" | "main";
  points: Point[];
  box: Box;
}

const MOTORWAYS = [
  "beirut > hazmieh > aley > bhamdoun > chtaura > bar-elias > anjar > 33.702,35.925",
  "chtaura > zahle > rayak > baalbek > labweh > 34.44,36.44",
];
/**
 * Stops are parted by exactly " > ", and each is a town's slug or a "latitude,longitude" pair; an
 * unknown slug throws.
 */
const MAIN_ROADS = [
  "saida > jezzine > joub-jannine > bar-elias",
  "joub-jannine > rachaya > hasbaya > marjeyoun > nabatieh-city > ghazieh",
  "marjeyoun > khiam",
  "tyre > bint-jbeil > marjeyoun",
  "tripoli > zgharta > ehden > bcharre > deir-el-ahmar > baalbek",
  "tripoli > minieh > halba > qoubaiyat > hermel > labweh",
  "halba > wadi-khaled",
  "chekka > amioun > zgharta",
  "batroun > amioun > bcharre",
  "jounieh > harissa > ajaltoun > faraya",
  "antelias > bikfaya > ajaltoun",
  "bikfaya > zahle",
  "sin-el-fil > mansourieh > beit-mery > broummana > bikfaya",
  "damour > deir-el-qamar > baakline > jezzine",
  "khalde > aramoun > aley",
  "beirut > hamra",
  "beirut > badaro > chiyah > haret-hreik > choueifat > khalde",
];

/** About 500 and 150 metres. */
const [MOUNTAIN_STEP, STRENGTH] = [1.5e-5, 0.45];

function toRoad(kind: Road["kind"], line: Point[]): Road {
  const points = round(line);
  return { kind, points, box: boxAround(points) };
}

/** Follows the coast on the landward side of every bay. */
function createCoastalMotorway(): Road {
  const [SOUTH, NORTH, STEP, INLAND] = [33.12, 34.62, 0.012, 0.007];
  // Gives 125 latitudes, from 33.12 up to 34.608; one without a coast point less than 0.012
  // degrees away adds nothing.
  const line = Array.from({ length: Math.round((NORTH - SOUTH) / STEP) }, (_, index) => {
    const latitude = SOUTH + index * STEP;
    const near = coast.filter(([, other]) => Math.abs(other - latitude) < STEP);
    // The largest longitude is the innermost shore of a bay, as the sea lies to the west.
    return near.length > 0 ? [project(Math.max(...near.map(([x]) => x)) + INLAND, latitude)] : [];
  });
  return toRoad("motorway", round(line.flat()));
}

/** The roads between the towns. Which towns a road joins is true; its bends are made up. */
export function createRoads(locations: readonly Location[]): Road[] {
  const find = (name: string): Point => {
    // "33.702,35.925" gives two numbers, whereas a slug has no comma and leaves longitude
    // undefined.
    const [latitude, longitude] = name.split(",").map(Number);
    const town = locations.find(({ slug }) => slug === name)?.geography;
    if (!town && longitude === undefined) {
      throw new Error(`No town "${name}" for a road of the map`);
    }
    return town ? project(town.lng, town.lat) : project(longitude ?? 0, latitude ?? 0);
  };
  const draw = (kind: Road["kind"]) => (towns: string) =>
    toRoad(kind, meander(towns.split(" > ").map(find), MOUNTAIN_STEP, STRENGTH));
  return [...MAIN_ROADS.map(draw("main")), ...MOTORWAYS.map(draw("motorway")), createCoastalMotorway()];
}
