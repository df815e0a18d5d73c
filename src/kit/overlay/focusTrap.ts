import { type RefObject, useEffect } from "react";
import type { View } from "react-native";

const FOCUSABLE = '[tabindex="0"], input:not([disabled]), textarea:not([disabled]), a[href]';

const focusableIn = (area: HTMLElement) => [...area.querySelectorAll<HTMLElement>(FOCUSABLE)];

/** Areas that keep the focus, the newest last: an older one waits until those above it are gone. */
let areas: HTMLElement[] = [];

/** Where the focus begins: at what is already chosen, else at the first control. */
function focusFirst(area: HTMLElement): void {
  const chosen = area.querySelector<HTMLElement>('[aria-selected="true"][tabindex="0"]');
  (chosen ?? focusableIn(area)[0] ?? area).focus({ preventScroll: chosen === null });
}

/** A control that took the focus by itself keeps it. */
function focusView(area: HTMLElement): void {
  if (!area.contains(document.activeElement)) {
    area.focus({ preventScroll: true });
  }
}

function keepInside(area: HTMLElement, event: KeyboardEvent): void {
  // An area on a screen that another one covers doesn't hold anybody.
  if (event.key !== "Tab" || areas.at(-1) !== area || !area.checkVisibility() || area.closest("[inert]")) {
    return;
  }
  const elements = focusableIn(area);
  const [edge, other] = event.shiftKey ? [elements[0], elements.at(-1)] : [elements.at(-1), elements[0]];
  const focused = document.activeElement;
  if (!edge || focused === edge || focused === area || !area.contains(focused)) {
    event.preventDefault();
    (other ?? area).focus();
  }
}

/**
 * The view takes the focus when it appears, keeps it while it stands, and gives it back when it goes. It begins at its
 * first control, or at the view itself when `startsAtView` says so: a phone then opens no keyboard by itself.
 */
export function useFocusTrap(ref: RefObject<View | null>, startsAtView = false): void {
  useEffect(() => {
    const area: unknown = ref.current;
    if (!(area instanceof HTMLElement)) {
      return;
    }
    const before = document.activeElement;
    const onKeyDown = (event: KeyboardEvent) => keepInside(area, event);
    areas = [...areas, area];
    if (startsAtView) {
      focusView(area);
    } else {
      focusFirst(area);
    }
    document.addEventListener("keydown", onKeyDown);
    return () => {
      areas = areas.filter((other) => other !== area);
      document.removeEventListener("keydown", onKeyDown);
      if (before instanceof HTMLElement) {
        before.focus({ preventScroll: true });
      }
    };
  }, [ref, startsAtView]);
}
