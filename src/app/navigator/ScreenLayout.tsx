import type { NativeStackNavigationOptions } from "@react-navigation/native-stack";
import type { ReactElement } from "react";
import { TransitionContext } from "src/generic/modals/constants";
import { Layout } from "src/kit";
import { ScreenPlaceholder } from "./fetchedScreen";
import { ScreenBoundary } from "./ScreenFailure";

const background = <Layout style={{ flex: 1 }} />;

interface ScreenLayoutProps {
  children: ReactElement;
  options: Pick<NativeStackNavigationOptions, "presentation"> & { animation?: string };
}

/** Shows the plain background while a screen's code is on its way, but for a modal: what lies beneath it stays in sight. */
export function ScreenLayout({ children, options: { presentation, animation } }: ScreenLayoutProps) {
  return (
    <TransitionContext value={animation}>
      <ScreenPlaceholder value={presentation === "containedTransparentModal" ? null : background}>
        <ScreenBoundary>{children}</ScreenBoundary>
      </ScreenPlaceholder>
    </TransitionContext>
  );
}
