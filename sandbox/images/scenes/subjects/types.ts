import type { Colour, Thing } from "../shapes.ts";

/** What tells one ad's thing from its neighbour's. It is the same on all photos of the ad. */
export interface Look {
  variant: number;
  /** Its gallery goes round the other way. */
  isFromLeft: boolean;
  /** The ad's own colour where it names one, else one of these. */
  colour(usual: readonly Colour[]): Colour;
}

export type Subjects = Readonly<Record<string, (look: Look) => Thing>>;

export const pick = <Item>(items: readonly Item[], variant: number) => items[variant % items.length] as Item;
