import type { RouteParams } from "../service";

/** What a link wanted to open. */
export interface RememberedPage {
  name: string;
  params?: RouteParams;
}

let held: RememberedPage | undefined;

/** Keeps the page behind a link until its reader has signed in. */
export function setProtectedRoute(page: RememberedPage): void {
  held = page;
}

export const getProtectedRoute = (): Readonly<RememberedPage> | undefined => held;

export function clearProtectedRoute(): void {
  held = undefined;
}
