/*
 * The ad's page builds on the cards and lists. What those need of it stands behind doors of its own: "contact",
 * "favorites", "hidden", "metrics", "record" and "share".
 */
export * from "./actions";
export * from "./constants";
export * from "./contact";
export { FavoriteAdsList } from "./FavoriteAdsList";
export * from "./favorites";
export { AdHeaderBar } from "./headers/AdDetailsHeader";
export { BackIcon } from "./headers/BackIcon";
export { EditAdButton } from "./headers/EditAdButton";
export * from "./hidden";
export * from "./metrics";
export { AdLocationName } from "./page/AdLocationName";
export { BasicInfoSection as BasicInfo, UpdatedAt } from "./page/basicInfo/BasicInfoSection";
export { MissingAdScreen } from "./page/DisabledAdScreen";
export { Description } from "./page/description/Description";
export { useRedactedAdDescription } from "./page/description/useRedactedAdDescription";
export { AdDetailsRow, AdMultipleEnumFieldRow } from "./page/fields/rows";
export { GallerySection as AdGallery } from "./page/gallery/GallerySection";
export { useLastComplete } from "./page/memory";
export * from "./record";
export * from "./selectors";
export * from "./share";
export type * from "./types";
