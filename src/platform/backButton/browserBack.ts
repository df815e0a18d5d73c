import { askApp, press } from "./presses.ts";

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

function onHistoryMove(): void {
  if (isGuarded()) {
    return;
  }
  if (press()) {
    guard();
  } else {
    history.back();
  }
}

export function followBrowser(): void {
  guard();
  window.addEventListener("popstate", onHistoryMove);
  // Back at the very first page has nowhere to go: the app stays, and is guarded again once it is used.
  window.addEventListener("pointerdown", guard, true);
  window.addEventListener("keydown", guard, true);

  let heardByDialog = false;
  window.addEventListener(
    "keydown",
    (event) => {
      heardByDialog = event.isComposing || document.querySelector("dialog[open]") !== null;
    },
    true,
  );
  window.addEventListener("keyup", (event) => {
    if (event.key === "Escape" && event.isTrusted && !event.defaultPrevented && !heardByDialog) {
      askApp();
    }
  });
}
