import type { ReactNode } from "react";
import { iconsPack, ThemeKitProvider } from "src/theme";
import { AssetImagesPack, darkTheme, lightTheme } from "src/vendoro/branding";

const theme = { light: lightTheme, dark: darkTheme };

export function EditionTheme({ children }: { children: ReactNode }) {
  return (
    <ThemeKitProvider theme={theme} icons={iconsPack} images={AssetImagesPack}>
      {children}
    </ThemeKitProvider>
  );
}
