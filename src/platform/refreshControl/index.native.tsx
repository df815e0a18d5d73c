import { RefreshControl as NativeRefreshControl, useColorScheme } from "react-native";
import type { RefreshControlProps } from "./types.ts";

export type * from "./types.ts";

/** Android's disc is white in dark mode, too, and a colour that is taken away again ends the app. */
const discs = {
  light: { background: "#FAFAFA", arrow: "#000000" },
  dark: { background: "#35373C", arrow: "#FFFFFF" },
};

export function RefreshControl({ tintColor, ...props }: RefreshControlProps) {
  const { background, arrow } = discs[useColorScheme() === "dark" ? "dark" : "light"];
  return (
    <NativeRefreshControl
      {...props}
      tintColor={tintColor}
      colors={[tintColor ?? arrow]}
      progressBackgroundColor={background}
    />
  );
}
