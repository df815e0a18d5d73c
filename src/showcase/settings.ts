/** What the strip at the top chooses. It stands in the page's address, so that a view can be linked. */
export interface ShowcaseSettings {
  page: string;
  scheme: string;
  language: string;
  size: string;
}

const defaults: ShowcaseSettings = { page: "", scheme: "light", language: "en", size: "0" };

export function readSettings(): ShowcaseSettings {
  return { ...defaults, ...Object.fromEntries(new URLSearchParams(location.search)) };
}

export function writeSettings(changes: Partial<ShowcaseSettings>): void {
  const query = new URLSearchParams({ ...readSettings(), ...changes });
  history.replaceState(null, "", `${location.pathname}?${query}`);
}
