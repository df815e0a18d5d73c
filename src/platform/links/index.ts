import { record, simulation } from "../browser/simulation.ts";
import { writeToClipboard } from "./clipboard.ts";
import { showNumber } from "./dialler.ts";
import { takeInitialLink } from "./initialLink.ts";
import { classify } from "./schemes.ts";
import { share } from "./share.ts";
import type { Links } from "./types.ts";

export type * from "./types.ts";

function openTab(url: string): void {
  // Read before, as a new tab uses it up.
  const isByPress = navigator.userActivation?.isActive;
  // With "noopener" a blocked tab could not be told from an open one.
  const tab = window.open(url, "_blank");
  if (tab) {
    tab.opener = null;
  } else if (isByPress) {
    // Browsers inside other apps have no tabs. On a wide window the app stands in a frame, where other sites don't show.
    (window.top ?? window).location.assign(url);
  } else {
    throw new Error("The browser blocked the new tab.");
  }
}

function handToSystem(url: string): void {
  const anchor = document.createElement("a");
  anchor.href = url;
  anchor.click();
}

export const links: Links = {
  async getInitialURL() {
    return takeInitialLink();
  },
  onOpen: simulation.links.subscribe,
  async open(url) {
    const kind = classify(url);
    if (kind === "refused") {
      throw new Error(`No app opens this address: ${url.slice(0, 100)}`);
    }
    record("open", url);
    if (kind === "page") {
      openTab(url);
    } else if (/^(tel|sms):/.test(url)) {
      showNumber(url, () => handToSystem(url));
    } else {
      handToSystem(url);
    }
  },
  share,
  async copyText(text) {
    record("copy", text);
    await writeToClipboard(text);
  },
};
