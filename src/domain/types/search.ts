import type { SortOption } from "src/search/engine";
import type { AdProduct } from "../constants";
import type { Category } from "./categories";
import type { Coordinates, Location } from "./locations";

export interface RangeValue {
  min?: number | null;
  max?: number | null;
}

/** What a search asks of one extra field. */
export type SearchFieldValue = string | number | boolean | null | (string | number)[] | RangeValue;

/** What a search asks for, apart from how it is carried out. */
export interface SearchParams {
  category?: Category | null;
  location?: Location | null;
  /** Whole kilometres. */
  locationRadius?: string | null;
  freeTextQuery?: string | null;
  page?: number;
  /** By attribute. */
  extraFields?: Record<string, SearchFieldValue | undefined> | null;
  sortOption?: SortOption | null;
  product?: AdProduct | null;
  userExternalID?: string | null;
  agencyExternalID?: string | null;
  adExternalIDs?: string[] | null;
  remarketingAdExternalID?: string | null;
  /** Only ads of agencies. */
  withAgency?: boolean;
  polygon?: [lat: number, lng: number][] | null;
  /** Ads made later count as new; seconds. */
  newAdTimestamp?: number;
  closestLocationCoordinates?: Coordinates | null;
}

/** What others search for in a category and place. */
export interface PopularSearchEntry {
  value: string;
}
export interface PopularSearchesDocument {
  popularSearchEntry: PopularSearchEntry[];
}
