import type { LinkingRouter } from "./types";

let held: LinkingRouter | undefined;

/** The edition's router, for sagas and hooks alike; the shell hands it over when it is loaded. */
export const getLinkingRouter = (): LinkingRouter | undefined => held;

export function setLinkingRouter(router: LinkingRouter): void {
  held = router;
}
