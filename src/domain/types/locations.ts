import type { LocationRole } from "../constants";
import type { TwoLanguages } from "./texts";

export interface Coordinates {
  lat: number;
  lng: number;
}

/** A place on the way from the country down to a location. */
export interface LocationReference {
  id: number;
  externalID: string;
  name: string;
  slug: string;
  /** 0 for the country. */
  level: number;
}

/** A node of the location tree. */
export interface Location extends LocationReference {
  roles?: LocationRole[];
  /** Categories for which the location may not be chosen. */
  disabledCategoryIDs?: number[];
  geography?: Coordinates | null;
  hasChildren?: boolean;
  /** From the country down to the location itself; the locations of an ad come without it. */
  hierarchy?: LocationReference[];
}

/** A location as the locations index of one language holds it. */
export interface LocationDocument extends Location {
  geography: Coordinates | null;
  hasChildren: boolean;
  hierarchy: LocationReference[];
}

/** An entry of an ad document's location path. */
export interface AdLocationDocument
  extends Omit<Location, "name" | "slug" | "hierarchy" | "hasChildren">,
    TwoLanguages<"name" | "slug"> {}
