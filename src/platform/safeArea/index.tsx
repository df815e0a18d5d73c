import { type ReactNode, useContext, useSyncExternalStore } from "react";
import { SafeAreaInsetsContext, SafeAreaProvider as ToolkitProvider } from "react-native-safe-area-context";
import { simulation } from "../browser/simulation.ts";

export { SafeAreaView } from "react-native-safe-area-context";

const readControlledInsets = () => simulation.settings.get().insets;

function ControlledInsets({ children }: { children: ReactNode }) {
  const measured = useContext(SafeAreaInsetsContext);
  const controlled = useSyncExternalStore(simulation.settings.subscribe, readControlledInsets);
  return <SafeAreaInsetsContext value={controlled ?? measured}>{children}</SafeAreaInsetsContext>;
}

/** Gives the insets of the library's hooks, which `window.device` can change. */
export function SafeAreaProvider({ children }: { children: ReactNode }) {
  return (
    <ToolkitProvider>
      <ControlledInsets>{children}</ControlledInsets>
    </ToolkitProvider>
  );
}
