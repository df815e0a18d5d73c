const LINK = "link";

let consumed = false;

/** The page's address can carry the link that starts the app: `?link=`. */
export function takeInitialLink(): string | null {
  if (consumed) {
    return null;
  }
  consumed = true;
  return new URLSearchParams(location.search).get(LINK);
}

/** Keeps a link that was already followed from being followed again after a restart. */
export function forgetConsumedLink(): void {
  const address = new URL(location.href);
  if (consumed && address.searchParams.has(LINK)) {
    address.searchParams.delete(LINK);
    history.replaceState(history.state, "", address);
  }
}
