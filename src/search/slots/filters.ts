/*
 * Builds the serialized filters that slots are made of: by promotion, by place and by distance
 * from a point. The builders for places and circles return undefined when there is no place or the
 * radius is zero, and `compact` drops such gaps, so callers can pass results on unchecked.
 * `createCircleFilters` relies on this to make a ring out of an inside and an outside circle.
 */
import { AreaUnit, FilterValues } from "src/core";
import { AdProduct, type Coordinates, type SearchParams } from "src/domain";
import {
  type Circle,
  ExactFilter,
  ExclusionFilter,
  ExclusionRefinementFilter,
  FilterKeys,
  InsideCircleFilter,
  OutsideCircleFilter,
  type SerializedFilter,
} from "src/search/engine";

/** What an ad is promoted with, as far as slots tell ads apart. */
export const ProductType = {
  FEATURED: AdProduct.FEATURED,
  ELITE: AdProduct.ELITE,
  NO_PRODUCT: "no-product",
} as const;
export type ProductType = (typeof ProductType)[keyof typeof ProductType];

const OUTSIDE_CIRCLE_KEY = "outsideCircle";

/**
 * Unpromoted ads are found by shutting out both promoted products, so a further product in
 * `ProductType` has to join that list too, or its ads would pass as unpromoted.
 */
export function createProductFilter(product: ProductType): SerializedFilter {
  const target = { attribute: FilterValues.product, key: `product-${product}` };
  const filter =
    product === ProductType.NO_PRODUCT
      ? new ExclusionRefinementFilter({ ...target, value: [ProductType.FEATURED, ProductType.ELITE] })
      : new ExactFilter({ ...target, value: product });
  return filter.serialize();
}

export function createLocationFilter({ location }: SearchParams): SerializedFilter | undefined {
  return location
    ? new ExactFilter({ attribute: FilterValues.location, value: location.externalID }).serialize()
    : undefined;
}

export function createLocationExclusionFilter({ location }: SearchParams): SerializedFilter | undefined {
  return location
    ? new ExclusionFilter({ attribute: FilterValues.location, value: location.externalID }).serialize()
    : undefined;
}

const circle = (coordinates: Coordinates, radius: number): Circle => ({
  areaUnit: AreaUnit.KM,
  radius,
  coordinates,
});

export function createInsideCircleFilter(
  coordinates: Coordinates,
  radius: number,
): SerializedFilter | undefined {
  return radius === 0
    ? undefined
    : new InsideCircleFilter({
        attribute: FilterValues.locationCoordinates,
        value: circle(coordinates, radius),
        key: FilterKeys.INSIDE_CIRCLE,
      }).serialize();
}

export function createOutsideCircleFilter(
  coordinates: Coordinates,
  radius: number,
): SerializedFilter | undefined {
  // Radius zero means no inner edge, which leaves the whole disc around the point.
  return radius === 0
    ? undefined
    : new OutsideCircleFilter({
        attribute: FilterValues.locationCoordinates,
        value: circle(coordinates, radius),
        key: OUTSIDE_CIRCLE_KEY,
      }).serialize();
}

/** The filters that there are, without the missing ones. */
export function compact(...filters: readonly (SerializedFilter | undefined)[]): SerializedFilter[] {
  return filters.filter((filter) => filter !== undefined);
}

/** The ring between two radii around a point. */
export function createCircleFilters(coordinates: Coordinates, outer: number, inner = 0): SerializedFilter[] {
  // Radii 10 and 5 give "inside 10, outside 5"; 10 and 0 give "inside 10" alone. An inner radius
  // that reaches the outer one gives an empty list.
  return inner >= outer
    ? []
    : compact(createInsideCircleFilter(coordinates, outer), createOutsideCircleFilter(coordinates, inner));
}

/** Where circles are centred: on the device when the place was taken from its position, else on the place. */
export function getCoordinatesFromFilters({
  closestLocationCoordinates,
  location,
}: SearchParams): Coordinates | undefined {
  // A null geography becomes undefined here, and `chooseShape` then turns to the place hierarchy
  // instead of circles.
  return closestLocationCoordinates ?? location?.geography ?? undefined;
}
