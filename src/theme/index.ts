export * from "src/branding/images/categories";
export { adjustStyles } from "./adjustStyles";
export { AssetImage } from "./assetImage";
export { type AssetSource, getAssetImageSource, type ImageMap } from "./assetRegistry";
export { ColorScheme, type PerScheme, useColorSchemeSelect, useIsDarkMode } from "./colorScheme";
export { commonStyles, useCommonStyles } from "./commonStyles";
export { Dimensions, isSmallDevice } from "./dimensions";
export { useFontScaling } from "./fontScaling";
export { loadFonts } from "./fonts";
export { fetchDrawings, iconsPack } from "./iconPacks";
export { Icons, isIcon } from "./icons";
export { CategoryImageMapping, CustomImagesMap, DarkModeImagesMap } from "./images";
export { Shadows } from "./shadows";
export { ThemeKitProvider } from "./ThemeKitProvider";
export { darkTheme as vendoroDarkTheme, lightTheme as vendoroLightTheme } from "./tokens/vendoro";
export type { IconName, ThemeToken } from "./types";
export {
  selectFontSizeModifier,
  setFontSizeModifier,
  useAdjustedSize,
  useAdjustedWidth,
  useIsNarrow,
  userPreferencesReducer,
  userPreferencesSaga,
} from "./userPreferences";
