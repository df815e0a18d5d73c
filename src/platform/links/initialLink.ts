const LINK = "link";

let consumed = false;

/** The page was opened by a link of the site: its own address, or the one that it was handed in `?link=`. */
export function readPageLink({ href, pathname, search } = location): string | null {
  return new URLSearchParams(search).get(LINK) ?? (pathname === "/" ? null : href);
}

/** The link that starts the app, once. */
export function takeInitialLink(): string | null {
  if (consumed) {
    return null;
  }
  consumed = true;
  return readPageLink();
}

/** Keeps a link that was already followed from being followed again after a restart. */
export function forgetConsumedLink(): void {
  if (consumed && readPageLink() !== null) {
    const address = new URL(location.href);
    address.pathname = "/";
    address.searchParams.delete(LINK);
    history.replaceState(history.state, "", address);
  }
}

/** The app's page for another window of the device, which is to follow the same link. */
export function addressWithLink(): string {
  const address = new URL(location.href);
  const link = readPageLink();
  address.pathname = "/";
  if (link !== null) {
    address.searchParams.set(LINK, link);
  }
  return address.href;
}
