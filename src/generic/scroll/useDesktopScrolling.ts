import { type RefObject, useEffect } from "react";

/** Smaller movements belong to a click. */
const CLICK_TOLERANCE = 6;

function scrollByMouse(strip: HTMLElement): () => void {
  let start: { pointer: number; scroll: number } | null = null;
  let wasDragged = false;
  const take = (event: PointerEvent) => {
    wasDragged = false;
    if (event.pointerType === "mouse" && event.button === 0) {
      start = { pointer: event.clientX, scroll: strip.scrollLeft };
    }
  };
  const move = (event: PointerEvent) => {
    const distance = start ? event.clientX - start.pointer : 0;
    wasDragged ||= Math.abs(distance) > CLICK_TOLERANCE;
    // A strip whose scrolling is switched off holds still for the mouse too.
    if (start && wasDragged && getComputedStyle(strip).overflowX !== "hidden") {
      strip.scrollLeft = start.scroll - distance;
    }
  };
  const release = () => {
    start = null;
  };
  const keepClick = (event: MouseEvent) => wasDragged && event.stopPropagation();
  const keepPicture = (event: DragEvent) => event.preventDefault();

  strip.style.userSelect = "none";
  strip.addEventListener("pointerdown", take, true);
  strip.addEventListener("click", keepClick, true);
  strip.addEventListener("dragstart", keepPicture);
  window.addEventListener("pointermove", move);
  window.addEventListener("pointerup", release);
  return () => {
    strip.removeEventListener("pointerdown", take, true);
    strip.removeEventListener("click", keepClick, true);
    strip.removeEventListener("dragstart", keepPicture);
    window.removeEventListener("pointermove", move);
    window.removeEventListener("pointerup", release);
  };
}

/** The ring around the control that has the focus, and a little air. */
const ROOM_FOR_FOCUS = 8;

/** A browser takes a control that Tab reaches for shown when only a part of it looks out at the side. */
function revealFocused(strip: HTMLElement): () => void {
  const reveal = ({ target }: FocusEvent) => {
    if (target instanceof Element && target.matches(":focus-visible")) {
      const control = target.getBoundingClientRect();
      const seen = strip.getBoundingClientRect();
      const isBefore = control.left < seen.left;
      const missing = isBefore ? seen.left - control.left : control.right - seen.right;
      if (missing > 0) {
        strip.scrollLeft += (missing + ROOM_FOR_FOCUS) * (isBefore ? -1 : 1);
      }
    }
  };
  strip.addEventListener("focusin", reveal);
  return () => strip.removeEventListener("focusin", reveal);
}

/** A mouse has no finger to swipe with and often only a vertical wheel: it drags the strip. Tab moves it as well. */
export function useDesktopScrolling(scroller: RefObject<{ getScrollableNode(): unknown } | null>): void {
  useEffect(() => {
    const strip = scroller.current?.getScrollableNode();
    if (strip instanceof HTMLElement) {
      const ends = [scrollByMouse(strip), revealFocused(strip)];
      return () => ends.forEach((end) => void end());
    }
  }, [scroller]);
}
