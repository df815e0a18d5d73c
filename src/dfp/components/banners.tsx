import { memo } from "react";
import { StyleSheet } from "react-native";
import { _, ENVIRONMENT, ServicesProvider } from "src/core";
import type { ReadableAd } from "src/domain";
import { BannerView, type BannerViewProps } from "src/platform/displayAds";
import { Dimensions } from "src/theme";
import { computeAdUnitID, useHmsAdUnitID } from "../adUnits";
import { BannerAdSizes, BannerSize, DFPPageType, DFPPosition, type DFPVisualisation } from "../constants";
import { useAdDetailsTargetingParams, useSearchTargetingParams } from "../targeting/hooks";
import { BannerSlot } from "./BannerSlot";
import { useSearchedCategoryPath } from "./useSearchedCategoryPath";

const { FLUID, BANNER, LARGE_BANNER, MEDIUM_RECTANGLE } = BannerSize;
const { screenWidth, bannerDefaultHeight } = Dimensions;

const ALL_SIZES = [MEDIUM_RECTANGLE, LARGE_BANNER, BANNER, FLUID];
const LOW_SIZES = [BANNER, LARGE_BANNER, FLUID];
const GOOGLE = { service: ServicesProvider.GMS, requestedSize: FLUID, width: screenWidth };
const HUAWEI = { service: ServicesProvider.HMS, sizes: [BannerAdSizes.B_300_250], width: screenWidth };

interface SearchBannerProps {
  slotIndex?: number;
  visualisation?: DFPVisualisation;
}

function GMSSearchBanner({ slotIndex = 0, visualisation }: SearchBannerProps) {
  const adUnitID = computeAdUnitID(DFPPageType.SEARCH, useSearchedCategoryPath());
  const targeting = useSearchTargetingParams(slotIndex, visualisation);
  return (
    <BannerSlot
      {...GOOGLE}
      cacheKey={`searchBanner${slotIndex}${adUnitID}`}
      adUnitID={adUnitID}
      sizes={ALL_SIZES}
      targeting={targeting}
    />
  );
}

function HMSSearchBanner({ slotIndex = 0 }: SearchBannerProps) {
  const adUnitID = useHmsAdUnitID(DFPPageType.SEARCH, useSearchedCategoryPath());
  return <BannerSlot {...HUAWEI} cacheKey={`searchBanner${slotIndex}${adUnitID}`} adUnitID={adUnitID} />;
}

interface AdDetailsBannerProps extends Pick<BannerViewProps, "onSizeChange" | "onAdFailedToLoad" | "style"> {
  ad: ReadableAd;
  position: DFPPosition;
  /** Keeps the banners of different pages about one ad apart. */
  type?: string;
}

function GMSAdDetailsBanner({ ad, position, type = "search", style, ...callbacks }: AdDetailsBannerProps) {
  return (
    <BannerView
      {...GOOGLE}
      {...callbacks}
      cacheKey={`${type}${position}${ad.id}`}
      label={_("Advertisement")}
      adUnitID={computeAdUnitID(DFPPageType.DETAILS, ad.category)}
      sizes={position === DFPPosition.TOP ? LOW_SIZES : ALL_SIZES}
      targeting={useAdDetailsTargetingParams(ad, position)}
      style={[styles.details, style]}
    />
  );
}

function HMSAdDetailsBanner({ ad, position, onSizeChange, onAdFailedToLoad }: AdDetailsBannerProps) {
  const adUnitID = useHmsAdUnitID(DFPPageType.DETAILS, ad.category);
  return position === DFPPosition.TOP ? null : (
    <BannerSlot
      {...HUAWEI}
      cacheKey={`detailsBanner${position}${ad.id}`}
      adUnitID={adUnitID}
      onSizeChange={() => onSizeChange?.({ height: bannerDefaultHeight })}
      onAdFailedToLoad={onAdFailedToLoad}
    />
  );
}

const isHuawei = ENVIRONMENT.servicesProvider === ServicesProvider.HMS;

export const SearchBanner = memo(isHuawei ? HMSSearchBanner : GMSSearchBanner);
export const AdDetailsBanner = memo(isHuawei ? HMSAdDetailsBanner : GMSAdDetailsBanner);

const styles = StyleSheet.create({ details: { width: screenWidth, height: bannerDefaultHeight } });
