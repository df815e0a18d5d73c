import type { StackLayoutProps } from "./types";

/** Phones tell of the end of a transition themselves. */
export const StackLayout = ({ children }: StackLayoutProps) => <>{children}</>;
