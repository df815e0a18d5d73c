import { type ReactNode, useMemo } from "react";
import { PortalHost } from "../overlay/Portal";
import type { ComponentStyles, ThemeSource } from "../types";
import { AppFrame } from "./AppFrame";
import { StyleLookup } from "./componentStyles";
import { DesignContext } from "./context";
import { resolveTheme } from "./resolveTheme";

interface ApplicationProviderProps {
  styles: ComponentStyles;
  theme: ThemeSource;
  children?: ReactNode;
}

/** Gives everything inside its theme and component styles, and the frame in which overlays stand. */
export function ApplicationProvider({ styles, theme: source, children }: ApplicationProviderProps) {
  const design = useMemo(() => {
    const theme = resolveTheme(source);
    return { theme, lookup: new StyleLookup(styles, theme) };
  }, [styles, source]);
  return (
    <DesignContext.Provider value={design}>
      <AppFrame>
        <PortalHost>{children}</PortalHost>
      </AppFrame>
    </DesignContext.Provider>
  );
}
