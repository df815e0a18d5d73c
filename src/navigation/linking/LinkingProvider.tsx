import type { ReactNode } from "react";
import type { LinkingRouter } from "./types";

let held: LinkingRouter | undefined;

/** The router of the edition, once the app's root has rendered. */
export const getLinkingRouter = (): LinkingRouter | undefined => held;

interface Props {
  linkingRouter: LinkingRouter;
  children?: ReactNode;
}

/** Makes the router known to sagas and hooks alike. */
export function LinkingProvider({ linkingRouter, children }: Props) {
  held = linkingRouter;
  return children;
}
