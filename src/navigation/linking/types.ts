import type { Action } from "redux";
import type { RouteTarget } from "../types";
import type { DeepLinkNavigationActions, Page } from "./constants";

export interface PatternGroup {
  name: string;
  /** Holds exactly one capturing group. */
  pattern: string;
}

/** Parts of a regular expression. Only named groups capture. */
export type LinkPattern = readonly (string | PatternGroup)[];

/** Pages are tried in their order, and so are the patterns of a page. */
export type PageRouteTable = Readonly<Partial<Record<Page, readonly LinkPattern[]>>>;

export interface PageMatch {
  page: Page;
  matchResult?: RegExpExecArray;
  matchedPattern?: LinkPattern;
}

export type LinkParameters = Readonly<Partial<Record<string, string>>>;

/** The web host that links of an app scheme stand for. */
export type SchemeHosts = Readonly<Partial<Record<string, string>>>;

/** What a link opens. */
export type PageState = RouteTarget & {
  /** Put before the route is opened. */
  actions?: readonly Action[];
};

export type PageStateMapping = Readonly<Partial<Record<Page, (parameters: LinkParameters) => PageState>>>;
export type PageStateCreator = (page: Page, parameters: LinkParameters) => PageState;

/** Answers nothing for a link that the app does not open. */
export type LinkingRouter = (link: string) => PageState | undefined;

export type DeepLinkNavigateAction = {
  type: typeof DeepLinkNavigationActions.NAVIGATE;
  url?: string | null;
  /** Leaves only the home tab beneath the page. */
  clearExistingRoutes?: boolean;
};
