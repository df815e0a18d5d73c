import type { ReactNode } from "react";

export interface StackLayoutProps {
  state: { index: number; routes: { key: string; name: string }[] };
  navigation: object;
  children: ReactNode;
}
