import { type FocusEvent, useEffect, useRef } from "react";

/** Safari before 17.4 cannot tell what is visible. */
const isInReach = (element: Element) =>
  element.checkVisibility?.({ visibilityProperty: true }) !== false &&
  !element.closest('[aria-hidden="true"], [inert]');

const opensKeyboard = (element: Element) =>
  element.matches("input, textarea") && matchMedia("(pointer: coarse)").matches;

/**
 * A browser drops the focus when its control is covered or goes. A screen that comes back on top gives it to the control that
 * had it last. Answers what has to hear of every focus in the stack.
 */
export function useFocusReturn(topKey: string | undefined): (event: FocusEvent<HTMLElement>) => void {
  const newestFirst = useRef<HTMLElement[]>([]);
  useEffect(() => {
    const focused = document.activeElement;
    if (!topKey || (focused && focused !== document.body && isInReach(focused))) {
      return;
    }
    const last = newestFirst.current.find(isInReach);
    if (last && !opensKeyboard(last)) {
      last.focus({ preventScroll: true });
    }
  }, [topKey]);
  return ({ target }) => {
    newestFirst.current = [target, ...newestFirst.current.filter((old) => old !== target && old.isConnected)];
  };
}
