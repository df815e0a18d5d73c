import { DarkTheme, DefaultTheme } from "@react-navigation/native";
import { useColorSchemeSelect, vendoroDarkTheme, vendoroLightTheme } from "src/theme";

const themes = {
  light: { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: vendoroLightTheme.white } },
  dark: { ...DarkTheme, colors: { ...DarkTheme.colors, background: vendoroDarkTheme.black } },
};

/** What shows behind the screens and between them. */
export const useNavigationTheme = () => useColorSchemeSelect(themes);
