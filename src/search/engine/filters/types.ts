import type { FilterOperator } from "../constants";

/** A filter as plain data that survives storage. */
export interface SerializedFilter {
  /** The filter's kind. */
  type: string;
  attribute: string;
  key: string;
  value: unknown;
  operator: FilterOperator;
  /** Options of the kind's own. */
  [option: string]: unknown;
}

/** By key, in the collection's order. */
export type SerializedFilterCollection = Record<string, SerializedFilter>;
