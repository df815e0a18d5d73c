export { CategoryImageMapping } from "./categories";
export { AssetImagesPack, DarkModeImagesMap, LightModeImagesMap } from "./imageMaps";
