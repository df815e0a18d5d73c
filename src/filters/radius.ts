import { useMemo } from "react";
import { useRadiusFilterDistances } from "src/api/settings";
import { useI18n } from "src/core";
import { type CategoryField, CategoryFieldUtils } from "src/domain";
import { useLocationRadiusFilterValue } from "./state";

/** The distances that the edition offers around a place, in kilometres, and the one in force: 0 without any. */
export function useRadiusField(): { field: CategoryField; radius: number } {
  const i18n = useI18n();
  const distances = useRadiusFilterDistances();
  const field = useMemo(
    () => CategoryFieldUtils.createLocationRadiusField(i18n, distances.map(Number)),
    [i18n, distances],
  );
  return { field, radius: useLocationRadiusFilterValue()?.radius ?? 0 };
}
