import type { PageRouteTable, SchemeHosts } from "src/navigation";
import { Page } from "src/navigation/linking/constants";
import { KIVO_HOST, SITE_HOST } from "./allowedHosts";

/** The web hosts that links of the app's own schemes stand for. */
export const APP_SCHEME_HOSTS: SchemeHosts = Object.freeze({
  "app-kivolb": KIVO_HOST,
  "app-ridezuzad": SITE_HOST,
});

/** Paths that only this edition's site has. */
export const pageRoutes: PageRouteTable = Object.freeze({
  [Page.CARS_VERTICAL]: [["^/cars-for-sale"]],
  // Without a screen in the app; a path of one segment would otherwise name a place to search in.
  [Page.WEB_VIEW]: [["^/(?:help|blog|contact-sales)(?:[/?]|$)"]],
});
