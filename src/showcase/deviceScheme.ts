import { readSettings, writeSettings } from "./settings";

const DARK_QUERY = "(prefers-color-scheme: dark)";

/**
 * Plays the device's light and dark mode: the app asks the browser for it and follows its changes, so the
 * strip changes what the browser answers.
 */
class DeviceScheme extends EventTarget {
  readonly media = DARK_QUERY;
  matches = readSettings().scheme === "dark";
  onchange = null;
  private readonly wrapped = new Map<unknown, EventListener>();

  addListener(listener: (event: { matches: boolean }) => void): void {
    const wrapper = () => listener({ matches: this.matches });
    this.wrapped.set(listener, wrapper);
    this.addEventListener("change", wrapper);
  }

  removeListener(listener: unknown): void {
    this.removeEventListener("change", this.wrapped.get(listener) ?? null);
  }
}

const scheme = new DeviceScheme();

/** To be called before anything that asks for the scheme is loaded. */
export function playDeviceScheme(): void {
  const askBrowser = window.matchMedia.bind(window);
  window.matchMedia = (query) => (query === DARK_QUERY ? scheme : askBrowser(query));
}

export function setDeviceScheme(name: "light" | "dark"): void {
  writeSettings({ scheme: name });
  scheme.matches = name === "dark";
  scheme.dispatchEvent(new Event("change"));
}
