import { system } from "../system";
import type { SoftInputMode } from "./types.ts";

const FOCUS_MARGIN = 16;

function overlapOfFocus(keyboardHeight: number): number {
  const focused = document.activeElement;
  if (!focused || focused === document.body) {
    return 0;
  }
  const bottom = focused.getBoundingClientRect().bottom + FOCUS_MARGIN;
  return Math.max(0, Math.min(keyboardHeight, bottom - (window.innerHeight - keyboardHeight)));
}

/** An Android window shrinks above the keyboard, or moves up until the focused input shows. On iOS the keyboard covers it. */
export function fitWindow(keyboardHeight: number, mode: SoftInputMode): void {
  const { style } = document.body;
  if (keyboardHeight === 0 || system.isIOS) {
    for (const property of ["height", "transform", "contain"]) {
      style.removeProperty(property);
    }
    return;
  }
  style.contain = "layout";
  style.height = mode === "adjustResize" ? `calc(100% - ${keyboardHeight}px)` : "100%";
  style.transform = mode === "adjustPan" ? `translateY(-${overlapOfFocus(keyboardHeight)}px)` : "";
}
