import { isAllowedHost } from "src/api/settings";
import { EMPTY_OBJECT, ErrorTracker } from "src/core";
import type { StateWithSession } from "src/session/types";
import { Page } from "./constants";
import { pageMatcher, parametersExtractor } from "./grammar";
import { LinkingUtils } from "./LinkingUtils";
import { createPageStateCreator, selectPageRoutes } from "./pages";
import type { LinkingRouter, PageRouteTable, PageState, PageStateMapping, SchemeHosts } from "./types";

const REPORTED_LENGTH = 1000;

export function ensureHostAllowed(allowedHosts: readonly string[], host: string): void {
  if (!isAllowedHost(host, allowedHosts)) {
    throw new Error(`Host ${host} is not allowed.`);
  }
}

/** Query and fragment may hold tokens. */
const withoutSecrets = (text: string) => text.replace(/[?#].*/s, "");

export function handleLinkingError(link: string, error: unknown): void {
  const reason = error instanceof Error ? error.message : String(error);
  ErrorTracker.captureException(new Error(`Linking error: ${withoutSecrets(reason)}`), {
    link: withoutSecrets(link).slice(0, REPORTED_LENGTH),
  });
}

interface LinkingRouterOptions {
  getState: () => StateWithSession;
  pageStates: PageStateMapping;
  schemeHosts: SchemeHosts;
  allowedHosts: readonly string[];
  /** Tried before searches, profiles and ads. */
  extraPageRoutes?: PageRouteTable;
}

/** Pages of the site that the app has no screen for open in the web view. */
function route(link: string, options: LinkingRouterOptions): PageState {
  const { getState, pageStates, schemeHosts, allowedHosts, extraPageRoutes = EMPTY_OBJECT } = options;
  const url = LinkingUtils.buildURL(link);
  ensureHostAllowed(allowedHosts, LinkingUtils.getHostFromLink(url, schemeHosts));
  const path = LinkingUtils.getPathFromLink(url);
  const state = getState();
  const match = pageMatcher(
    LinkingUtils.removeLanguageFromURL(path),
    selectPageRoutes(state, extraPageRoutes),
  );
  const createPageState = createPageStateCreator(pageStates, state);
  return match.page === Page.NOT_FOUND || match.page === Page.WEB_VIEW
    ? createPageState(Page.WEB_VIEW, { url: LinkingUtils.buildUniversalLink(url, schemeHosts), title: "" })
    : createPageState(match.page, parametersExtractor(match, path));
}

/** Links come from anywhere: what cannot or must not be opened is reported, and nothing happens. */
export function createLinkingRouter(options: LinkingRouterOptions): LinkingRouter {
  return (link) => {
    try {
      return route(link, options);
    } catch (error) {
      handleLinkingError(link, error);
      return undefined;
    }
  };
}
