import type { Action } from "redux";
import type { RouteTarget } from "../types";

/** What a link wanted to open, or what a session that the server ended has interrupted. */
type RememberedPage = RouteTarget & {
  /** Whom it is for; anybody when absent. */
  userExternalID?: string;
  /** Put before the page is opened. */
  actions?: readonly Action[];
};

let held: RememberedPage | undefined;

/** Keeps a page until its reader has signed in. */
export function setProtectedRoute(page: RememberedPage): void {
  held = page;
}

export const getProtectedRoute = (): Readonly<RememberedPage> | undefined => held;

export function clearProtectedRoute(): void {
  held = undefined;
}
