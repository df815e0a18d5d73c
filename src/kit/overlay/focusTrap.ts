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

function keepInside(area: HTMLElement, event: KeyboardEvent): void {
  // An area on a screen that another one covers doesn't hold anybody.
  if (event.key !== "Tab" || areas.at(-1) !== area || !area.checkVisibility() || area.closest("[inert]")) {
    return;
  }
  const elements = focusableIn(area);
  const [edge, other] = event.shiftKey ? [elements[0], elements.at(-1)] : [elements.at(-1), elements[0]];
  if (!edge || document.activeElement === edge || !area.contains(document.activeElement)) {
    event.preventDefault();
    (other ?? area).focus();
  }
}

/** The view takes the focus when it appears, keeps it while it stands, and gives it back when it goes. */
export function useFocusTrap(ref: RefObject<View | null>): void {
  useEffect(() => {
    const area: unknown = ref.current;
    if (!(area instanceof HTMLElement)) {
      return;
    }
    const before = document.activeElement;
    const onKeyDown = (event: KeyboardEvent) => keepInside(area, event);
    areas = [...areas, area];
    focusFirst(area);
    document.addEventListener("keydown", onKeyDown);
    return () => {
      areas = areas.filter((other) => other !== area);
      document.removeEventListener("keydown", onKeyDown);
      if (before instanceof HTMLElement) {
        before.focus({ preventScroll: true });
      }
    };
  }, [ref]);
}
