/*
 * Flattens a location path or a category path into numbered tracking parameters. Both functions
 * number the levels from 1 in the order of the given hierarchy and treat a missing hierarchy as an
 * empty one, which gives no parameters at all.
 */
import { EMPTY_ARRAY, joinList } from "src/core";
import type { AdCategory, LocationReference } from "src/domain";
import type { EventParameters } from "../types";

type Numbered = Record<string, string>;

/** Names the place and every level of it below the country. */
export function getLocationVariables(
  hierarchy: readonly Pick<LocationReference, "externalID" | "name" | "level">[] | null | undefined,
): EventParameters {
  const path = hierarchy ?? EMPTY_ARRAY;
  const place = path.at(-1);
  if (!place) {
    return {};
  }
  const variables: Numbered = {
    loc_id: place.externalID,
    loc_name: place.name,
    loc_breadcrumb: joinList(path.map(({ externalID }) => externalID)),
  };
  // The index is counted after the filter: Country (level 0), Region (1) and City (2) make the
  // region loc_1 and the city loc_2.
  path
    .filter(({ level }) => level > 0)
    .forEach(({ externalID, name }, index) => {
      variables[`loc_${index + 1}_id`] = externalID;
      variables[`loc_${index + 1}_name`] = name;
    });
  return variables;
}

type CategoryLevel = Partial<Pick<AdCategory, "externalID" | "slug" | "name">>;

export function getCategoryHierarchyData(
  hierarchy: readonly CategoryLevel[] | null | undefined,
): EventParameters {
  const variables: Numbered = {};
  (hierarchy ?? EMPTY_ARRAY).forEach(({ externalID, slug, name }, index) => {
    variables[`category_${index + 1}_id`] = externalID ?? "";
    // Because of ||, an empty slug also falls back to the name, and only the name is lower-cased.
    variables[`category_${index + 1}_name`] = slug || name?.toLowerCase() || "";
  });
  return variables;
}
