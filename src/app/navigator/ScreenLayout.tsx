import type { NativeStackNavigationOptions } from "@react-navigation/native-stack";
import { type ReactElement, useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { TransitionContext } from "src/generic/modals/constants";
import { Layout, Spinner } from "src/kit";
import { ScreenPlaceholder } from "./fetchedScreen";
import { ScreenBoundary } from "./ScreenFailure";

const PATIENCE = 400;

/** The plain background, with a spinner when it takes longer than a moment. */
function Waiting() {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return <Layout style={styles.waiting}>{isLong && <Spinner size="medium" />}</Layout>;
}

const waiting = <Waiting />;

interface ScreenLayoutProps {
  children: ReactElement;
  options: Pick<NativeStackNavigationOptions, "presentation"> & { animation?: string };
}

/** Covers the wait for a screen's code, but for a modal: what lies beneath it stays in sight. */
export function ScreenLayout({ children, options: { presentation, animation } }: ScreenLayoutProps) {
  return (
    <TransitionContext value={animation}>
      <ScreenPlaceholder value={presentation === "containedTransparentModal" ? null : waiting}>
        <ScreenBoundary>{children}</ScreenBoundary>
      </ScreenPlaceholder>
    </TransitionContext>
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: "center", justifyContent: "center" },
});
