import { useIsFocused } from "@react-navigation/native";
import { type RefObject, useContext, useEffect, useState } from "react";
import type { View } from "react-native";
import { useFocusTrap } from "src/kit";
import { TransitionContext } from "./constants";

const timing = { duration: 150, easing: "ease-out" };
const FADE = [{ opacity: 0 }, {}];
const RISE = [{ transform: "translateY(100%)" }, {}];

function animate(transition: string, backdrop: HTMLElement, dialog: HTMLElement): void {
  if (transition === "none" || window.matchMedia("(prefers-reduced-motion: reduce)").matches) {
    return;
  }
  backdrop.animate(FADE, timing);
  if (transition === "slide_from_bottom") {
    dialog.animate(RISE, timing);
  }
}

/** A dialog without a name of its own is called by its first heading, else by its first text. */
function nameByTitle(dialog: HTMLElement): void {
  const title = dialog.querySelector("h1, h2, h3, [role=heading]") ?? dialog.querySelector("[dir=auto]");
  if (title && !dialog.hasAttribute("aria-label")) {
    title.id ||= `title-${Math.random().toString(36).slice(2)}`;
    dialog.setAttribute("aria-labelledby", title.id);
  }
}

/** How many modals lie over a screen: they may go in any order. */
const covers = new WeakMap<HTMLElement, number>();

function countCover(element: HTMLElement, change: number): void {
  const count = (covers.get(element) ?? 0) + change;
  covers.set(element, count);
  element.inert = count > 0;
}

const isCovered = (element: Element): element is HTMLElement =>
  element instanceof HTMLElement &&
  element.getAttribute("aria-hidden") === "true" &&
  (!element.inert || Boolean(covers.get(element)));

/** The navigation library keeps covered screens from screen readers, but not from the keyboard. */
function closeOffCoveredScreens(modal: HTMLElement): () => void {
  const covered: HTMLElement[] = [];
  for (let element = modal.parentElement; element; element = element.parentElement) {
    covered.push(...[...element.children].filter(isCovered).filter((child) => !child.contains(modal)));
  }
  for (const element of covered) {
    countCover(element, 1);
  }
  return () => {
    for (const element of covered) {
      countCover(element, -1);
    }
  };
}

interface DialogLayers {
  backdrop: RefObject<View | null>;
  /** Holds the content. */
  dialog: RefObject<View | null>;
}

const noView = { current: null };

/** A modal that takes the place of a covered screen waits until it comes to the top. */
function useHasBeenOnTop(): boolean {
  const isOnTop = useIsFocused();
  const [hasBeen, setHasBeen] = useState(isOnTop);
  if (isOnTop && !hasBeen) {
    setHasBeen(true);
  }
  return hasBeen;
}

/** What a phone does by itself for a modal screen: it draws the transition and keeps people inside. */
export function useDialog({ backdrop, dialog }: DialogLayers): void {
  const transition = useContext(TransitionContext) ?? "none";
  const hasBegun = useHasBeenOnTop();
  useEffect(() => {
    const layer: unknown = backdrop.current;
    const element: unknown = dialog.current;
    if (hasBegun && layer instanceof HTMLElement && element instanceof HTMLElement) {
      animate(transition, layer, element);
      nameByTitle(element);
      return closeOffCoveredScreens(layer);
    }
  }, [backdrop, dialog, transition, hasBegun]);
  // Stands after the covered screens: the focus returns there once they are open again.
  useFocusTrap(hasBegun ? dialog : noView, true);
}
