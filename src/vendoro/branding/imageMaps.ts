/*
 * Puts together the pictures and animations for the light and the dark scheme. Each map starts
 * from a shared one and replaces the same five entries with the edition's own, and AssetImagesPack
 * then offers both by scheme.
 */
import { packagedPicture } from "src/branding";
import {
  AssetImage,
  ColorScheme,
  CustomImagesMap,
  type ImageMap,
  type PerScheme,
  DarkModeImagesMap as sharedDarkImages,
} from "src/theme";
import { adSlotDark, adSlotLight } from "./animations";
import jobsNoImage from "./images/jobs-no-image.png";
import jobsNoImageDark from "./images/jobs-no-image_dark.png";
import noImage from "./images/no-image.png";
import noImageDark from "./images/no-image_dark.png";
import notificationsLogo from "./images/notifications-logo.png";
import notificationsLogoDark from "./images/notifications-logo_dark.png";
import servicesNoImage from "./images/services-no-image.png";
import servicesNoImageDark from "./images/services-no-image_dark.png";

/**
 * The shared images have to be spread first, or they would overwrite the edition's. Freezing
 * covers the map's own entries, not the objects they hold.
 */
export const LightModeImagesMap: ImageMap = Object.freeze({
  ...CustomImagesMap,
  [AssetImage.NOTIFICATIONS_LOGO]: packagedPicture(notificationsLogo),
  [AssetImage.NO_IMAGE]: packagedPicture(noImage),
  [AssetImage.SERVICES_NO_IMAGE]: packagedPicture(servicesNoImage),
  [AssetImage.JOBS_NO_IMAGE]: packagedPicture(jobsNoImage),
  [AssetImage.DFP_PLACEHOLDER]: adSlotLight,
});

/**
 * An image added to the light map alone does not appear here: this map falls back to the shared
 * dark images, not to the light ones.
 */
export const DarkModeImagesMap: ImageMap = Object.freeze({
  ...sharedDarkImages,
  [AssetImage.NOTIFICATIONS_LOGO]: packagedPicture(notificationsLogoDark),
  [AssetImage.NO_IMAGE]: packagedPicture(noImageDark),
  [AssetImage.SERVICES_NO_IMAGE]: packagedPicture(servicesNoImageDark),
  [AssetImage.JOBS_NO_IMAGE]: packagedPicture(jobsNoImageDark),
  [AssetImage.DFP_PLACEHOLDER]: adSlotDark,
});

/** The edition's pictures and animations in each colour scheme. */
export const AssetImagesPack: PerScheme<ImageMap> = {
  [ColorScheme.DARK]: DarkModeImagesMap,
  [ColorScheme.LIGHT]: LightModeImagesMap,
};
