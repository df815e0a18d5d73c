import { selectCategoryHierarchyIDs } from "src/categories/selectors";
import { select } from "src/core";
import { CATEGORY_LOCATION_MAX_DEPTH, type Location, LocationUtils, type SearchParams } from "src/domain";
import { call, type SagaGenerator } from "typed-redux-saga";
import { selectDefaultLocation } from "../selectors";
import { fetchLocationsByExternalIDs } from "./lookups";

/**
 * The deepest place on the way down to the location that the category allows, else the default location.
 * Never none: without a default location, whoever asked keeps the location that they have.
 */
export function* findValidLocationSaga(
  categoryID: number | null | undefined,
  location: Location,
  maxLevel: number,
): SagaGenerator<Location> {
  const isPlainlyValid = location.level <= maxLevel && !location.disabledCategoryIDs;
  if (isPlainlyValid || !location.hierarchy) {
    return location;
  }
  const categoryIDs = yield* select(selectCategoryHierarchyIDs, categoryID);
  const places = yield* call(
    fetchLocationsByExternalIDs,
    location.hierarchy.map(({ externalID }) => externalID),
  );
  const allowed = places.filter(
    (place) => place.level <= maxLevel && !LocationUtils.isDisabledLocationByCategory(categoryIDs, place),
  );
  return allowed.at(-1) ?? (yield* select(selectDefaultLocation)) ?? location;
}

/** The same search in a location that its category allows. */
export function* moveLocationToFirstValidLevel(parameters: SearchParams): SagaGenerator<SearchParams> {
  const { category, location } = parameters;
  if (!location) {
    return parameters;
  }
  const maxLevel = category?.locationDepthLimits?.max ?? CATEGORY_LOCATION_MAX_DEPTH;
  const valid = yield* call(findValidLocationSaga, category?.id, location, maxLevel);
  return valid.externalID === location.externalID ? parameters : { ...parameters, location: valid };
}
