import { type FocusEvent, type RefObject, useEffect, useRef } from "react";

const HEADING = "h1, h2, h3, [role=heading]";

/** Safari before 17.4 cannot tell what is visible. */
const isInReach = (element: Element) =>
  element.checkVisibility?.({ visibilityProperty: true }) !== false &&
  !element.closest('[aria-hidden="true"], [inert]');

const opensKeyboard = (element: Element) =>
  element.matches("input, textarea") && matchMedia("(pointer: coarse)").matches;

function hasFocus(): boolean {
  const focused = document.activeElement;
  return Boolean(focused && focused !== document.body && isInReach(focused));
}

/** Who has just opened the page hears its title by themselves, and begins at its first control. */
const isUsed = (): boolean => navigator.userActivation?.hasBeenActive !== false;

function focusHeading(heading: HTMLElement): void {
  heading.tabIndex = -1;
  heading.style.outline = "none";
  heading.focus({ preventScroll: true });
}

export const findHeading = (stack: Element) =>
  [...stack.querySelectorAll<HTMLElement>(HEADING)].find(isInReach);

/**
 * A browser drops the focus when its control is covered or goes. The screen on top then gives it to the control that had it last
 * there, else to its heading: so a screen reader says where it is. Answers what has to hear of every focus in the stack.
 */
export function useScreenFocus(
  stack: RefObject<HTMLElement | null>,
  topKey: string | undefined,
): (event: FocusEvent<HTMLElement>) => void {
  const newestFirst = useRef<HTMLElement[]>([]);
  const holder = useRef<HTMLElement>(undefined);
  useEffect(() => {
    const screens = stack.current;
    if (!topKey || !screens) {
      return;
    }
    const last = hasFocus() ? undefined : newestFirst.current.find(isInReach);
    if (last && !opensKeyboard(last)) {
      last.focus({ preventScroll: true });
    }
    let isNew = isUsed() && !hasFocus();
    // Screens may come after their data, and controls go with their records.
    const mendFocus = () => {
      if (document.activeElement !== document.body) {
        isNew = false;
        return;
      }
      const isLost = isNew || (holder.current && !isInReach(holder.current));
      const heading = isLost ? findHeading(screens) : undefined;
      if (heading) {
        isNew = false;
        focusHeading(heading);
      }
    };
    // Who presses beside all controls wants none to have the focus.
    const letGo = () => {
      isNew = false;
      holder.current = undefined;
    };
    let timer: ReturnType<typeof setTimeout>;
    mendFocus();
    // On its way from one control to the next, nothing has the focus for a moment.
    const observer = new MutationObserver(() => {
      clearTimeout(timer);
      timer = setTimeout(mendFocus);
    });
    observer.observe(screens, {
      subtree: true,
      childList: true,
      attributeFilter: ["inert", "aria-hidden"],
    });
    screens.addEventListener("pointerdown", letGo, { capture: true });
    return () => {
      observer.disconnect();
      clearTimeout(timer);
      screens.removeEventListener("pointerdown", letGo, { capture: true });
    };
  }, [stack, topKey]);
  return ({ target }) => {
    holder.current = target;
    newestFirst.current = [target, ...newestFirst.current.filter((old) => old !== target && old.isConnected)];
  };
}
