import type { Size } from "../drawings.ts";
import { BLACK, BLUE, GREY, noise, RED, STEEL, WHITE } from "./colours.ts";
import { photograph } from "./photograph.ts";
import {
  asRoom,
  atSea,
  inOpenAir,
  inRoom,
  inStreet,
  inTown,
  inYard,
  onTable,
  type Setting,
} from "./settings.ts";
import type { Colour } from "./shapes.ts";
import { MEADOW } from "./subjects/animals.ts";
import { COUNTER, UTILITY_ROOM } from "./subjects/appliances.ts";
import { DRESSING_ROOM, SIDEBOARD } from "./subjects/belongings.ts";
import { COUNTRY, INTERIORS, TOWN } from "./subjects/buildings.ts";
import { TABLE } from "./subjects/electronics.ts";
import { GARDEN, ROOM } from "./subjects/furniture.ts";
import { type Look, pick, type Subjects } from "./subjects/types.ts";
import { SEA, STREET } from "./subjects/vehicles.ts";
import { BENCH, PLAYROOM, YARD } from "./subjects/workshop.ts";

/** Photos for the sample ads: each thing is built of solids, put in fitting surroundings and seen from some side. */

const PLACES: readonly (readonly [Setting, ...Subjects[]])[] = [
  [onTable, TABLE, COUNTER, SIDEBOARD, BENCH],
  [inRoom, ROOM, UTILITY_ROOM, DRESSING_ROOM, PLAYROOM],
  [asRoom, INTERIORS],
  [inStreet, STREET],
  [inTown, TOWN],
  [inOpenAir, GARDEN, COUNTRY, MEADOW],
  [atSea, SEA],
  [inYard, YARD],
];

export const SUBJECTS = new Map(
  PLACES.flatMap(([setting, ...groups]) =>
    groups
      .flatMap((group) => Object.entries(group))
      .map(([name, build]) => [name, { setting, build }] as const),
  ),
);

const NAMED_COLOURS: Readonly<Record<string, Colour>> = {
  Black: BLACK,
  White: WHITE,
  Silver: STEEL,
  Grey: GREY,
  Blue: BLUE,
  Red: RED,
  Gold: 0xc4ab78,
};

/** Degrees around the thing, for the first photo of a gallery and those that follow. */
const BEARINGS = [32, -36, 4, 62, -62, 18, -16];

export interface Shot {
  subject: string;
  /** The English name of the ad's colour. */
  colour?: string;
  variant: number;
  /** Counts the photos of one subject in a gallery. */
  side: number;
}

/** Red, green and blue of each pixel. */
export function takePhoto({ subject, colour = "", variant, side }: Shot, size: Size): Buffer {
  const known = SUBJECTS.get(subject);
  if (!known) {
    throw new Error(`There is no way to draw "${subject}"`);
  }
  const look: Look = {
    variant,
    // So the covers in a list face both ways.
    isFromLeft: noise(variant, 1) < 0.5,
    colour: (usual) => NAMED_COLOURS[colour] ?? pick(usual, Math.floor(variant * 1.618)),
  };
  const way = look.isFromLeft ? -1 : 1;
  const bearing =
    way * pick(BEARINGS, side) + ((variant * 7) % 23) - 11 + 3 * Math.floor(side / BEARINGS.length);
  return photograph(known.setting(known.build(look), bearing, variant), size);
}
