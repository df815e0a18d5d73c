import type { ReactNode } from "react";
import { Boundaries, useLazyLoad } from "src/core";

/** Keeps the lower parts of a long screen out of its first drawing. */
export const LazySection = ({ children }: { children?: ReactNode }): ReactNode =>
  useLazyLoad() ? <Boundaries>{children}</Boundaries> : null;
