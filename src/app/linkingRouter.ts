import { createLinkingRouter, pageStateMapping } from "src/navigation";
import type { StateWithSession } from "src/session";
import { ALLOWED_HOSTS, APP_SCHEME_HOSTS, pageRoutes } from "src/vendoro/settings";
import { Store } from "./store/store";

/** Turns the links of the edition into routes. */
export const linkingRouter = createLinkingRouter({
  getState: () => Store.getState() as object as StateWithSession,
  pageStates: pageStateMapping,
  schemeHosts: APP_SCHEME_HOSTS,
  allowedHosts: ALLOWED_HOSTS,
  extraPageRoutes: pageRoutes,
});
