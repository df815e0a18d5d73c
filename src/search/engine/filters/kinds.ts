import type { AreaUnit } from "src/core";
import type { Coordinates } from "src/domain";
import { FilterKeys } from "../constants";
import type { FuzzySettings } from "../types";
import { type FilterOptions, SearchFilter } from "./filter";
import type { SerializedFilter } from "./types";

type Scalar = string | number | boolean;

/** The attribute equals the value. */
export class ExactFilter extends SearchFilter<Scalar | null | undefined> {
  static override readonly TYPE_NAME = "exact";
}

/** The attribute equals the record's external identifier; the filter keeps the whole record. */
export class ObjectExactFilter<
  Entity extends { externalID: string } = { externalID: string },
> extends SearchFilter<Entity | null | undefined> {
  static override readonly TYPE_NAME = "objectExact";
}

/** The attribute is one of the values. */
export class RefinementFilter extends SearchFilter<readonly (Scalar | null)[] | null | undefined> {
  static override readonly TYPE_NAME = "refinement";
}

export class ExclusionFilter extends SearchFilter<Scalar | null | undefined> {
  static override readonly TYPE_NAME = "exclusion";
}

/** The attribute is none of the values. */
export class ExclusionRefinementFilter extends SearchFilter<readonly (Scalar | null)[] | null | undefined> {
  static override readonly TYPE_NAME = "exclusionRefinement";
}

/** At least one of the given conditions does not hold. */
export class NotTogetherFilter extends SearchFilter<readonly SerializedFilter[]> {
  static override readonly TYPE_NAME = "notTogether";
}

/** The attribute lies between the bounds that are given, themselves included. */
export class RangeFilter extends SearchFilter<
  { min?: number | null; max?: number | null } | null | undefined
> {
  static override readonly TYPE_NAME = "range";
}

export class ExistFilter extends SearchFilter<null> {
  static override readonly TYPE_NAME = "exist";

  constructor(options: Omit<FilterOptions<null>, "value">) {
    super({ ...options, value: null });
  }
}

export interface Circle {
  areaUnit: AreaUnit;
  radius: number;
  coordinates: Coordinates;
}

export class InsideCircleFilter extends SearchFilter<Circle | null | undefined> {
  static override readonly TYPE_NAME = "insideCircle";
}

export class OutsideCircleFilter extends SearchFilter<Circle | null | undefined> {
  static override readonly TYPE_NAME = "outsideCircle";
}

/** The corners of an area, latitude first, as pairs or one after the other. */
export type PolygonPoints = readonly (readonly [lat: number, lng: number])[] | readonly number[];

export class InsidePolygonFilter extends SearchFilter<PolygonPoints | null | undefined> {
  static override readonly TYPE_NAME = "insidePolygon";
}

/** The page of the results, from 1. */
export class PageFilter extends SearchFilter<number> {
  static override readonly TYPE_NAME = "page";

  constructor({ value }: { value: number }) {
    super({ attribute: FilterKeys.PAGE, value });
  }
}

interface QueryFilterOptions {
  value: string | null | undefined;
  /** The attributes to search in. */
  fields?: readonly string[];
  fuzzy?: FuzzySettings | false;
  /** "or" also lets one word of the text suffice. */
  operator?: FilterOptions<string>["operator"];
}

/** Free text. */
export class QueryFilter extends SearchFilter<string | null | undefined> {
  static override readonly TYPE_NAME = "query";

  readonly fields: readonly string[];
  readonly fuzzy: FuzzySettings | false;

  constructor({ value, fields, fuzzy, operator }: QueryFilterOptions) {
    super({ attribute: FilterKeys.QUERY, value, operator });
    this.fields = fields ?? [FilterKeys.QUERY];
    this.fuzzy = fuzzy ?? false;
  }

  override serialize(): SerializedFilter {
    return { ...super.serialize(), fields: this.fields, fuzzy: this.fuzzy };
  }
}
