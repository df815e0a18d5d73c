interface Point {
  lat: number;
  lng: number;
}

/** A category or a place as ads and locations carry it, from the top level down. */
export interface PlaceEntry {
  id: number;
  externalID: string;
  level: number;
  name: string;
  slug: string;
  [field: string]: unknown;
}

/** An ad as the app's lists read it. Texts ending in `_l1` are the Arabic ones. */
export interface AdDocument {
  id: number;
  externalID: string;
  format: "lite";
  title: string;
  title_l1?: string;
  category: PlaceEntry[];
  location: PlaceEntry[];
  extraFields: Record<string, string | number | string[] | null>;
  /** Longitude first. */
  geo_point: [number, number] | null;
  timestamp: number;
  /** Rises with the paid products: what "paid first" sorts by. */
  productScore: number;
  [field: string]: unknown;
}

export interface LocationDocument {
  id: number;
  externalID: string;
  slug: string;
  name: string;
  level: number;
  hierarchy: PlaceEntry[];
  geography?: Point | null;
  [field: string]: unknown;
}

/** A phrase that people search for often; `category` is there when the phrase names one. */
export interface QueryDocument {
  id: number;
  query: { input: string };
  category?: PlaceEntry[];
  adCount: number;
}

export type SearchDocument = AdDocument | LocationDocument | QueryDocument;
