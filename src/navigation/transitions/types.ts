import type { ReactNode } from "react";

export interface StackLayoutProps {
  state: { index: number; routes: readonly { key: string }[] };
  navigation: object;
  children: ReactNode;
}
