/*
 * Builds the name under which a location is shown: its own, followed by the city for a place below
 * city level, or by the entry just above it otherwise. The display name first settles whether the
 * location goes without a parent, then looks one up in the hierarchy and joins the two. The
 * hierarchy is read from the top down, with the location itself as its last entry.
 */
import { BRANDING, joinWithCommas } from "src/core";
import type { Location, LocationReference } from "../types";
import { LocationUtils } from "./locationUtils";

type NamedLocation = Pick<Location, "name" | "slug" | "level" | "hierarchy">;
type PathNode = Pick<LocationReference, "name"> & { level?: number };

const INTERNATIONAL_LOCATION_SLUG = "international";

/** Whether the location is the one that holds all places abroad, or one of those. */
export const isAbroad = (location: Pick<Location, "slug" | "hierarchy">): boolean =>
  [location, ...(location.hierarchy ?? [])].some(({ slug }) => slug === INTERNATIONAL_LOCATION_SLUG);

export const isNamedWithoutParent = ({ slug }: Pick<Location, "slug">): boolean =>
  slug === INTERNATIONAL_LOCATION_SLUG;

export const findCityName = (path: readonly PathNode[]): string | undefined =>
  path.find(({ level }) => level === BRANDING.cityLevel)?.name;

/**
 * Null, undefined and empty names drop out before the joining, so a location without a parent gets
 * no stray comma.
 */
export const joinLocationNames = (...names: (string | null | undefined)[]): string =>
  joinWithCommas(names.filter(Boolean));

/** The name shown beside the location's own: its city, or what lies directly above it. */
export function getParentLocation(location: NamedLocation | null | undefined): string | null {
  const hierarchy = location?.hierarchy ?? [];
  if (hierarchy.length < 2) {
    return null;
  }
  // For a neighbourhood the entry directly above may be another neighbourhood, so the city is
  // looked up by its level instead.
  const name = LocationUtils.isLocationNeighborhoodOrDeeper(location)
    ? findCityName(hierarchy)
    : hierarchy.at(-2)?.name;
  // A hierarchy without an entry at city level leaves the name undefined; callers get null for
  // that too.
  return name ?? null;
}

export function computeLocationDisplayName(location: NamedLocation | null | undefined): string | null {
  if (!location) {
    return null;
  }
  return isNamedWithoutParent(location)
    ? location.name
    : joinLocationNames(location.name, getParentLocation(location));
}
