import { simulation } from "../browser/simulation.ts";
import { forgetConsumedLink } from "../links/initialLink.ts";
import { createValue } from "../signal";
import type { AppLifecycle, AppStateValue } from "./types.ts";

export type * from "./types.ts";

const FADE_TIME = 220;

function readState(): AppStateValue {
  const visible = typeof document === "undefined" || document.visibilityState === "visible";
  return simulation.appState.get() ?? (visible ? "active" : "background");
}

const state = createValue(readState());
const focus = createValue(state.get() === "active");
let isBlurred = false;

function update(): void {
  state.set(readState());
  focus.set(state.get() === "active" && !isBlurred);
}

function followWindow({ type }: FocusEvent): void {
  isBlurred = type === "blur";
  update();
}

simulation.appState.subscribe(update);
if (typeof document !== "undefined") {
  document.addEventListener("visibilitychange", update);
  document.defaultView?.addEventListener("focus", followWindow);
  document.defaultView?.addEventListener("blur", followWindow);
}

export const appLifecycle: AppLifecycle = {
  currentState: state.get,
  onStateChange: state.subscribe,
  hasFocus: focus.get,
  onFocusChange: focus.subscribe,
  restart() {
    forgetConsumedLink();
    location.reload();
  },
  hasSplashDots() {
    const dots = document.querySelector("#splash .dots");
    return dots !== null && getComputedStyle(dots).opacity !== "0";
  },
  splashLogoScale: 1,
  hideSplash({ fade = false } = {}) {
    const splash = document.getElementById("splash");
    if (splash && fade) {
      splash.style.pointerEvents = "none";
      splash
        .animate({ opacity: [1, 0] }, { duration: FADE_TIME, fill: "forwards" })
        .finished.then(() => splash.remove());
    } else {
      splash?.remove();
    }
  },
};
