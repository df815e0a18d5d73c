import { useColorScheme } from "react-native";

export const ColorScheme = { DARK: "dark", LIGHT: "light" } as const;
export type ColorScheme = (typeof ColorScheme)[keyof typeof ColorScheme];

/** One thing in both its forms. */
export type PerScheme<Value> = Readonly<Record<ColorScheme, Value>>;

export function useIsDarkMode(): boolean {
  return useColorScheme() === ColorScheme.DARK;
}

export function useColorSchemeSelect<Light, Dark = Light>(variants: {
  light: Light;
  dark: Dark;
}): Light | Dark {
  return useIsDarkMode() ? variants.dark : variants.light;
}
