import { record } from "../browser/simulation.ts";
import type { Announcer } from "./types.ts";

export type * from "./types.ts";

const UNSEEN = "position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)";
/** Screen readers notice what enters a region, but not what a region brings with it. */
const NOTICING_TIME = 100;
const KEEPING_TIME = 5000;

let region: HTMLElement | undefined;

/** It stands in a tree of its own: for all others, each text is in the page once. */
function createRegion(): HTMLElement {
  const host = document.createElement("div");
  host.style.cssText = UNSEEN;
  const created = document.createElement("div");
  created.setAttribute("role", "status");
  host.attachShadow({ mode: "closed" }).append(created);
  document.body.append(host);
  return created;
}

function tell(text: string): void {
  // Several parts of a screen may have noticed the same.
  if (region?.lastChild?.textContent === text) {
    return;
  }
  record("announcement", text);
  const news = document.createElement("p");
  news.textContent = text;
  region?.append(news);
  setTimeout(() => news.remove(), KEEPING_TIME);
}

export const announcer: Announcer = {
  announce(text) {
    if (typeof document === "undefined") {
      return record("announcement", text);
    }
    region ??= createRegion();
    const holder = document.activeElement;
    setTimeout(() => {
      const focused = document.activeElement;
      // The heading of a new screen is said as it takes the focus.
      if (focused === holder || focused?.textContent !== text) {
        tell(text);
      }
    }, NOTICING_TIME);
  },
};
