import { type ReactNode, useMemo } from "react";
import { useSelector } from "src/core";
import {
  ApplicationProvider,
  createIconProvider,
  type Drawing,
  IconRegistry,
  type KitIconPack,
  type ThemeSource,
} from "src/kit";
import { adjustStyles } from "./adjustStyles";
import { type ImageMap, loadAssets } from "./assetRegistry";
import { ColorScheme, type PerScheme, useIsDarkMode } from "./colorScheme";
import { CustomImagesMap, DarkModeImagesMap } from "./images";
import { darkTheme, lightTheme } from "./tokens/base";
import { selectFontSizeModifier } from "./userPreferences";

type IconPack = Readonly<Record<string, Drawing>>;

export function createIconsMap(pack: IconPack): KitIconPack {
  const icons = Object.entries(pack).map(([name, drawing]) => [name, createIconProvider(drawing)]);
  return { name: "icons", icons: Object.fromEntries(icons) };
}

const baseThemes: PerScheme<ThemeSource> = { light: lightTheme, dark: darkTheme };

const baseImages: PerScheme<ImageMap> = { light: CustomImagesMap, dark: DarkModeImagesMap };

interface ThemeKitProviderProps {
  theme?: PerScheme<ThemeSource>;
  icons: PerScheme<IconPack>;
  images?: PerScheme<ImageMap>;
  children?: ReactNode;
}

export function ThemeKitProvider({
  theme = baseThemes,
  icons,
  images = baseImages,
  children,
}: ThemeKitProviderProps) {
  const scheme = useIsDarkMode() ? ColorScheme.DARK : ColorScheme.LIGHT;
  const iconPack = useMemo(() => createIconsMap(icons[scheme]), [icons, scheme]);
  // Before any child renders, so that each finds the pictures of the scheme at once.
  useMemo(() => loadAssets(images[scheme]), [images, scheme]);
  const fontSizeModifier = useSelector(selectFontSizeModifier);
  const styles = useMemo(() => adjustStyles(fontSizeModifier), [fontSizeModifier]);
  return (
    <>
      <IconRegistry icons={iconPack} />
      <ApplicationProvider styles={styles} theme={theme[scheme]}>
        {children}
      </ApplicationProvider>
    </>
  );
}
