import { press } from "./presses.ts";

/** The newest guard: its number, and how long the browser's history was with it. */
let newest = { number: 1, historyLength: 0 };

const isGuarded = (): boolean => history.state?.backGuard === newest.number;

/** The page keeps one entry of the browser's history above its own, so that Back comes here before it leaves the page. */
function guard(): void {
  if (!isGuarded()) {
    history.pushState({ backGuard: newest.number }, "");
    newest.historyLength = history.length;
  }
}

/** Steps taken in a frame stay in the history when it goes, and each would swallow a press. A new guard covers them. */
export function guardAboveClosedFrame(): void {
  if (history.length !== newest.historyLength && !document.querySelector("iframe")) {
    newest.number += 1;
    guard();
  }
}

function followHistory(): void {
  // A reloaded page stands on its guard already.
  newest = { number: history.state?.backGuard ?? 1, historyLength: history.length };
  guard();
  window.addEventListener("popstate", () => {
    if (isGuarded()) {
      return;
    }
    if (press()) {
      guard();
    } else {
      history.back();
    }
  });
  // Back at the very first page has nowhere to go: the app stays, and is guarded again once it is used.
  window.addEventListener("pointerdown", guard, true);
  window.addEventListener("keydown", guard, true);
}

function followEscape(): void {
  let isPressed = false;
  window.addEventListener(
    "keydown",
    ({ key, isComposing }) => {
      // The browser itself closes its dialogs by this key.
      isPressed = key === "Escape" && !isComposing && !document.querySelector("dialog[open]");
    },
    true,
  );
  window.addEventListener("keyup", ({ key }) => {
    if (key === "Escape" && isPressed) {
      isPressed = false;
      press();
    }
  });
}

export function followBrowser(): void {
  followHistory();
  followEscape();
}
