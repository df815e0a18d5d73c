import type { Announcer } from "./types.ts";

export type * from "./types.ts";

const UNSEEN = "position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%);white-space:nowrap";
/** Screen readers notice what enters a region, but not what a region brings with it. */
const NOTICING_TIME = 100;
const KEEPING_TIME = 5000;

function findRegion(): HTMLElement {
  const known = document.getElementById("announcements");
  if (known) {
    return known;
  }
  const region = document.createElement("div");
  region.id = "announcements";
  region.role = "status";
  region.style.cssText = UNSEEN;
  document.body.append(region);
  return region;
}

export const announcer: Announcer = {
  announce(text) {
    const region = findRegion();
    const news = document.createElement("p");
    news.textContent = text;
    setTimeout(() => region.append(news), NOTICING_TIME);
    setTimeout(() => news.remove(), KEEPING_TIME);
  },
};
