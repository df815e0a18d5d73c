import { record, simulation } from "../browser/simulation.ts";
import { takeInitialLink } from "./initialLink.ts";
import { classify } from "./schemes.ts";
import { share } from "./share.ts";
import type { Links } from "./types.ts";

export type * from "./types.ts";

export const links: Links = {
  async getInitialURL() {
    return takeInitialLink();
  },
  onOpen: simulation.links.subscribe,
  async canOpen(url) {
    return classify(url) !== "refused";
  },
  async open(url) {
    const kind = classify(url);
    if (kind === "refused") {
      throw new Error(`No app opens this address: ${url.slice(0, 100)}`);
    }
    record("open", url);
    if (kind === "page") {
      window.open(url, "_blank", "noopener");
      return;
    }
    const anchor = document.createElement("a");
    anchor.href = url;
    anchor.click();
  },
  share,
  async copyText(text) {
    record("copy", text);
    await navigator.clipboard.writeText(text);
  },
};
