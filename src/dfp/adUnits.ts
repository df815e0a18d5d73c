import { useHmsAdUnitIDs } from "src/api/settings";
import { DFP, EMPTY_ARRAY, ENVIRONMENT, isIOS } from "src/core";
import { type Category, CategoryUtils } from "src/domain";
import { DFPPageType } from "./constants";

/** From the top level down. */
export type CategoryPath = readonly Pick<Category, "slug" | "level">[];

export const isDebugBuild = (): boolean => !["production", "staging"].includes(ENVIRONMENT.name);

export const computeSitePath = (): string =>
  `/${DFP.networkCode}/${DFP.siteName}_${isIOS() ? "ios" : "android"}`;

export function computeAdUnitID(pageType: DFPPageType, categories: CategoryPath = EMPTY_ARRAY): string {
  const parts =
    pageType === DFPPageType.HOME
      ? [pageType]
      : categories.map(({ slug, level }) => (level === 0 ? `${slug}_${pageType}` : slug));
  return [computeSitePath(), ...parts].join("/");
}

export function useHmsAdUnitID(pageType: DFPPageType, categories: CategoryPath = EMPTY_ARRAY): string {
  const units = useHmsAdUnitIDs();
  if (isDebugBuild()) {
    return units.debug;
  }
  if (pageType === DFPPageType.HOME) {
    return units.home;
  }
  if (categories.some(CategoryUtils.isOfCarsType)) {
    return units.cars;
  }
  return categories.some(CategoryUtils.isOfPropertiesType) ? units.properties : units.default;
}
