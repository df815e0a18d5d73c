import type { NativeStackNavigationOptions } from "@react-navigation/native-stack";
import { type ReactElement, Suspense } from "react";
import { TransitionContext } from "src/generic/modals/constants";
import { Layout } from "src/kit";

const fill = { flex: 1 } as const;

interface ScreenLayoutProps {
  children: ReactElement;
  options: Pick<NativeStackNavigationOptions, "presentation"> & { animation?: string };
}

/** Shows the plain background while a screen's code is on its way, but for a modal: what lies beneath it stays in sight. */
export function ScreenLayout({ children, options: { presentation, animation } }: ScreenLayoutProps) {
  const fallback = presentation === "containedTransparentModal" ? null : <Layout style={fill} />;
  return (
    <TransitionContext value={animation}>
      <Suspense fallback={fallback}>{children}</Suspense>
    </TransitionContext>
  );
}
