import { LocaleDirContext } from "@react-navigation/native";
import type { ReactNode } from "react";
import { layoutDirection } from "src/platform/layoutDirection";

/** The layout of each top-tab navigator. */
export const SwipedPages = ({ children }: { children: ReactNode }) => (
  <LocaleDirContext value={layoutDirection.ofPages}>{children}</LocaleDirContext>
);
