import { type ReactElement, Suspense } from "react";
import { Layout } from "src/kit";

const fill = { flex: 1 } as const;

/** Shows the plain background while a screen's code is on its way. */
export function ScreenLayout({ children }: { children: ReactElement }) {
  return <Suspense fallback={<Layout style={fill} />}>{children}</Suspense>;
}
