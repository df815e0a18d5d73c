import { useMemo } from "react";
import { useColorScheme } from "react-native";
import { useCreateSearchLink, useCreateShareAdLink, useDefaultSortOption } from "src/api/settings";
import { BRANDING, ENVIRONMENT, useLanguage, useStore } from "src/core";
import type { ReadableAd } from "src/domain";
import type { Targeting } from "src/platform/displayAds";
import {
  selectCurrentCategoryID,
  selectCurrentSearchParams,
  useCurrentSearchParams,
  useSearchPage,
} from "src/search/engine";
import { isDebugBuild } from "../adUnits";
import {
  CONTENT_URL_MAX_LENGTH,
  type DFPPosition,
  DFPTargetingPageType,
  DFPVisualisation,
} from "../constants";
import { computeAdTargeting, selectCachedTargetingParams } from "./records";
import { useTrackingPermissionStatus } from "./TrackingProvider";
import { computeLocationParams, onlyFilled, withCountryPrefix } from "./values";

export function useCommonTargetingParams() {
  const language = useLanguage();
  const att = useTrackingPermissionStatus();
  const isDark = useColorScheme() === "dark";
  return useMemo(
    () => ({
      language,
      version: ENVIRONMENT.version,
      debug: isDebugBuild(),
      att,
      env: ENVIRONMENT.isE2E ? "e2e" : undefined,
      color_scheme: isDark ? "dark" : "light",
    }),
    [language, att, isDark],
  );
}

export function useAdDetailsTargetingParams(ad: ReadableAd, position?: DFPPosition): Targeting {
  const common = useCommonTargetingParams();
  const path = useCreateShareAdLink()?.({
    slug: ad.slug ?? "",
    externalID: ad.externalID ?? "",
    language: common.language,
  });
  const address = BRANDING.canonicalUrl + (path ?? "");
  return {
    customTargeting: { ...onlyFilled({ pos: position }), ...common, ...computeAdTargeting(ad) },
    contentURL: address.length <= CONTENT_URL_MAX_LENGTH ? address : BRANDING.canonicalUrl,
  };
}

export function useSearchTargetingParams(slotIndex?: number, visualisation?: DFPVisualisation): Targeting {
  const common = useCommonTargetingParams();
  const createSearchLink = useCreateSearchLink();
  const defaultSortOption = useDefaultSortOption();
  const page = useSearchPage();
  const store = useStore();
  // biome-ignore lint/correctness/useExhaustiveDependencies: editing the filters is no reason to ask for other ads
  return useMemo(() => {
    const state = store.getState();
    const { customTargeting, ...category } = selectCachedTargetingParams(
      state,
      selectCurrentCategoryID(state),
    );
    return {
      customTargeting: {
        ...common,
        ...customTargeting,
        ...onlyFilled({ slot_index: slotIndex?.toString(), page_index: String(page), visualisation }),
      },
      contentURL: createSearchLink({
        ...category,
        baseURL: `${BRANDING.canonicalUrl}/${common.language}`,
        searchParams: selectCurrentSearchParams(state),
        defaultSortOption,
        maxLength: CONTENT_URL_MAX_LENGTH,
      }),
    };
  }, [slotIndex, page, visualisation]);
}

export function useExploreTargetingParams(slotIndex: number): Targeting {
  const common = useCommonTargetingParams();
  const { location, page = 1 } = useCurrentSearchParams();
  return useMemo(
    () => ({
      customTargeting: {
        ...common,
        ...withCountryPrefix(computeLocationParams(location?.hierarchy)),
        visualisation: DFPVisualisation.MOSAIC,
        page_type: DFPTargetingPageType.HOME,
        slot_index: String(slotIndex),
        page_index: String(page),
      },
      contentURL: `${BRANDING.canonicalUrl}/${common.language}`,
    }),
    [common, location, slotIndex, page],
  );
}
