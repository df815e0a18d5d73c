import type { NativeStackNavigationOptions } from "@react-navigation/native-stack";
import { type ReactElement, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Boundary } from "src/core";
import { TransitionContext } from "src/generic/modals/constants";
import { Layout, Spinner } from "src/kit";
import { ScreenPlaceholder } from "./fetchedScreen";
import { ScreenFailure } from "./ScreenFailure";

const PATIENCE = 400;

/** A spinner when it takes longer than a moment; on the plain background, but for a modal. */
function Waiting({ isModal }: { isModal: boolean }) {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  const Ground = isModal ? View : Layout;
  return <Ground style={styles.waiting}>{isLong && <Spinner size="medium" />}</Ground>;
}

const waiting = <Waiting isModal={false} />;
const waitingForModal = <Waiting isModal />;

const renderScreenFailure = (retry: () => void) => <ScreenFailure onRetry={retry} />;

interface ScreenLayoutProps {
  children: ReactElement;
  options: Pick<NativeStackNavigationOptions, "presentation"> & { animation?: string };
}

/** Covers the wait for a screen's code. What lies beneath a modal stays in sight. */
export function ScreenLayout({ children, options: { presentation, animation } }: ScreenLayoutProps) {
  return (
    <TransitionContext value={animation}>
      <ScreenPlaceholder value={presentation === "containedTransparentModal" ? waitingForModal : waiting}>
        <Boundary renderFailure={renderScreenFailure}>{children}</Boundary>
      </ScreenPlaceholder>
    </TransitionContext>
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: "center", justifyContent: "center" },
});
