import { Dimensions as device } from "react-native";
import { strict } from "./styleMapping/strict";

const { width: screenWidth, height: screenHeight } = device.get("window");

/** Spacings and sizes shared by all screens. Window sizes are those of the start. */
export const Dimensions = Object.freeze({
  sectionSpacing: 24,
  contentSpacing: 20,
  primarySpacing: 16,
  secondarySpacing: 12,
  ternarySpacing: 8,
  elementSpacing: 4,
  borderWidth: 2,
  borderRadius: 4,
  iconPrimary: 24,
  iconSecondary: 20,
  iconTernary: 16,
  actionIcon: 32,
  screenWidth,
  screenHeight,
  galleryHeight: screenHeight / 2.761,
  INTERSCROLLER_WIDTH: screenWidth,
  INTERSCROLLER_HEIGHT: screenWidth * 2,
  bannerDefaultHeight: 250,
  detailsMiddleBannerHight: 550,
  badgeDefaultSize: 18,
  largeLogoWidth: 220,
  categorySectionHeight: 136,
  kivoMallHeader: 100,
  bigCardImageSize: 120,
  smallCardImageSize: 80,
  homeWidget: 150,
  exploreStickyHeaderHeight: 118,
  verticalsHeaderHeight: 44,
  searchAnimatedHeaderHeight: 79,
  FEATURED_AD_CARD_HEIGHT: 488,
  FEATURED_AD_CARD_WIDTH: 340,
  FEATURED_AD_CARD_IMAGE_HEIGHT: 243,
  screenNavigationHeight: 42,
  walletHeroSectionHeight: 230,
  primaryBorderRadius: strict["primary-border-radius"],
  secondaryBorderRadius: strict["secondary-border-radius"],
  tertiaryBorderRadius: strict["tertiary-border-radius"],
  tagBorderRadius: strict["tag-border-radius"],
  tagMinWidth: strict["tag-min-width"],
  "size-tiny": strict["size-tiny"],
  "size-small": strict["size-small"],
  "size-medium": strict["size-medium"],
  "size-large": strict["size-large"],
  "size-giant": strict["size-giant"],
  "input-padding-vertical-large": strict["input-padding-vertical-large"],
  "elite-badge-tiny-width": strict["elite-badge-tiny-width"],
  "elite-badge-tiny-height": strict["elite-badge-tiny-height"],
  "elite-badge-medium-width": strict["elite-badge-medium-width"],
  "elite-badge-medium-height": strict["elite-badge-medium-height"],
});

const SMALL_DEVICE_HEIGHT = 720;

export const isSmallDevice = (): boolean => Dimensions.screenHeight <= SMALL_DEVICE_HEIGHT;
