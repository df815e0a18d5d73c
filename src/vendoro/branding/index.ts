export { vendoroDarkTheme as darkTheme, vendoroLightTheme as lightTheme } from "src/theme";
export { CategoryImageMapping } from "./categories";
export { AssetImagesPack, DarkModeImagesMap, LightModeImagesMap } from "./imageMaps";
