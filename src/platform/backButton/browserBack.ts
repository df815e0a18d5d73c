import { press } from "./presses.ts";

const GUARD = { backGuard: true };

function isGuarded(): boolean {
  return history.state?.backGuard === true;
}

/** The page keeps one entry of the browser's history above its own, so that Back comes here before it leaves the page. */
function guard(): void {
  if (!isGuarded()) {
    history.pushState(GUARD, "");
  }
}

function followHistory(): void {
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
