import { animations, pictures } from "src/branding";
import { AssetImage } from "../assetImage";
import type { ImageMap } from "../assetRegistry";

export { CategoryImageMapping } from "./categories";

/** The pictures and animations that every edition has, by key. */
export const CustomImagesMap: ImageMap = Object.freeze({
  [AssetImage.PACKAGES_EXAMPLE]: pictures.packagesExample,
  [AssetImage.PRICE_TAG]: pictures.priceTag,
  [AssetImage.AGENCY_AVATAR]: pictures.agencyAvatar,
  [AssetImage.NOTIFICATIONS_LOGO]: pictures.notificationsLogo,
  [AssetImage.INITIAL_LOCATION]: pictures.initialLocation,
  [AssetImage.CHECKMARK]: pictures.checkmark,
  [AssetImage.REAL_SYNDICATE_LEBANON]: pictures.realSyndicateLebanon,
  [AssetImage.NO_IMAGE]: pictures.noImage,
  [AssetImage.SERVICES_NO_IMAGE]: pictures.servicesNoImage,
  [AssetImage.JOBS_NO_IMAGE]: pictures.jobsNoImage,
  [AssetImage.SELFIE_EXAMPLE]: pictures.selfieExample,
  [AssetImage.DFP_PLACEHOLDER]: animations.adSlotLight,
  [AssetImage.POINTS_LOADER]: animations.pointsLoader,
  [AssetImage.CRICKET_LOGO]: pictures.cricketLogo,
  [AssetImage.CRICKET_BACKGROUND]: pictures.cricketBackground,
});

export const DarkModeImagesMap: ImageMap = Object.freeze({
  ...CustomImagesMap,
  [AssetImage.REAL_SYNDICATE_LEBANON]: pictures.realSyndicateLebanonDark,
  [AssetImage.NO_IMAGE]: pictures.noImageDark,
  [AssetImage.SERVICES_NO_IMAGE]: pictures.servicesNoImageDark,
  [AssetImage.JOBS_NO_IMAGE]: pictures.jobsNoImageDark,
  [AssetImage.DFP_PLACEHOLDER]: animations.adSlotDark,
});
