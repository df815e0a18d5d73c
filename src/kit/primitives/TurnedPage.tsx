import type { ReactNode } from "react";

/** Surrounds what stands on a page that a finger turns. */
export const TurnedPage = ({ children }: { children: ReactNode }) => <>{children}</>;
