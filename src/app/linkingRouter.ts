import { createLinkingRouter, pageStateMapping } from "src/navigation";
import { ALLOWED_HOSTS, APP_SCHEME_HOSTS, pageRoutes } from "src/vendoro/settings";
import type { CreatedStore } from "./store/createStore";

/** Turns the links of the edition into routes. */
export const createAppLinkingRouter = (store: CreatedStore["store"]) =>
  createLinkingRouter({
    getState: store.getState,
    pageStates: pageStateMapping,
    schemeHosts: APP_SCHEME_HOSTS,
    allowedHosts: ALLOWED_HOSTS,
    extraPageRoutes: pageRoutes,
  });
