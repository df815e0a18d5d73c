import { _, BRANDING } from "src/core";
import { alerts } from "src/platform/alerts";

export const tellMostPhotos = (): void =>
  alerts.alert(_("You can add at most {0} photos.", { 0: BRANDING.maxImagesPerListing }));
