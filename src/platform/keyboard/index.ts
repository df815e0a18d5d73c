import { ofDevice } from "../backButton/presses.ts";
import { simulation } from "../browser/simulation.ts";
import { createValue } from "../signal";
import { system } from "../system";
import { drawKeyboard } from "./panel.ts";
import type { KeyboardService } from "./types.ts";

export type * from "./types.ts";

/** Smaller changes of the visible part are the browser's own bars. */
const SMALLEST_KEYBOARD = 120;
const TEXT_FIELDS = "input, textarea, [contenteditable]";

const height = createValue(0);

function measure(): number {
  const visible = window.visualViewport;
  const covered = visible && visible.scale === 1 ? window.innerHeight - visible.height : 0;
  return covered >= SMALLEST_KEYBOARD ? Math.round(covered) : 0;
}

let stopIntercepting = () => {};

/** Android's back button first closes the keyboard. */
function interceptBackPress(keyboardHeight: number): void {
  stopIntercepting();
  stopIntercepting = () => {};
  if (keyboardHeight > 0 && system.isAndroid) {
    stopIntercepting = ofDevice.add(() => {
      simulation.keyboardHeight.set(0);
      return true;
    });
  }
}

function update(): void {
  height.set(simulation.keyboardHeight.get() || measure());
}

if (typeof window !== "undefined") {
  window.visualViewport?.addEventListener("resize", update);
  simulation.keyboardHeight.subscribe(drawKeyboard);
  simulation.keyboardHeight.subscribe(interceptBackPress);
  simulation.keyboardHeight.subscribe(update);
}

export const keyboard: KeyboardService = {
  onShow: (listener) =>
    height.subscribe((value) => {
      if (value > 0) {
        listener({ height: value });
      }
    }),
  onHide: (listener) =>
    height.subscribe((value) => {
      if (value === 0) {
        listener();
      }
    }),
  getHeight: height.get,
  dismiss() {
    const input = document.activeElement;
    if (input instanceof HTMLElement && input.matches(TEXT_FIELDS)) {
      input.blur();
    }
    simulation.keyboardHeight.set(0);
  },
  async measureFocusedInput() {
    const input = document.activeElement;
    if (!input?.matches(TEXT_FIELDS)) {
      return null;
    }
    const { top, bottom } = input.getBoundingClientRect();
    return { top, bottom, keyboardTop: height.get() > 0 ? window.innerHeight - height.get() : null };
  },
  typingStopsScrolling: true,
};
