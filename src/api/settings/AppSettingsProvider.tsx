import { createContext, type ReactNode, useMemo } from "react";
import { defaultSettings } from "./defaultSettings";
import type { EditionSettings } from "./types";

export const AppSettingsContext = createContext<{ readonly settings: EditionSettings }>({
  settings: defaultSettings,
});

interface Props {
  children?: ReactNode;
  settings?: EditionSettings;
}

/** Hands the edition's record to the screens as it is; each hook has its own way to the defaults. */
export function AppSettingsProvider({ children, settings = defaultSettings }: Props) {
  const value = useMemo(() => ({ settings }), [settings]);
  return <AppSettingsContext.Provider value={value}>{children}</AppSettingsContext.Provider>;
}
