import type { RouteTarget } from "../types";

/** What a link wanted to open. */
type RememberedPage = RouteTarget;

let held: RememberedPage | undefined;

/** Keeps the page behind a link until its reader has signed in. */
export function setProtectedRoute(page: RememberedPage): void {
  held = page;
}

export const getProtectedRoute = (): Readonly<RememberedPage> | undefined => held;

export function clearProtectedRoute(): void {
  held = undefined;
}
