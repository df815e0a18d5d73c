import { useSelector } from "src/core";
import type { Coordinates } from "src/domain";
import { FALLBACK_COORDINATES } from "src/locations/constants";
import { selectDefaultLocation } from "src/locations/selectors";

/** The given point, or that of the default location. */
export function useCoordinates(given: Coordinates | null | undefined): Coordinates {
  const defaultLocation = useSelector(selectDefaultLocation);
  return given ?? defaultLocation?.geography ?? FALLBACK_COORDINATES;
}
