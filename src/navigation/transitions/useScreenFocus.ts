import { type FocusEvent, type RefObject, useEffect, useRef } from "react";
import { announcer } from "src/platform/announcer";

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

/** Tells of each dialog of the device that has gone. Answers how to stop that. */
function onDialogGone(listener: () => void): () => void {
  const observer = new MutationObserver((changes) => {
    const gone = changes.flatMap(({ removedNodes }) => [...removedNodes]);
    if (gone.some((node) => node instanceof HTMLDialogElement)) {
      listener();
    }
  });
  observer.observe(document.body, { childList: true });
  return () => observer.disconnect();
}

/** The control that had the focus last on a screen. */
interface Holder {
  screen: string | undefined;
  control: HTMLElement;
}

/**
 * A browser drops the focus when its control is covered or goes. The screen on top then gives it to the control that had it last
 * there, else to its heading: so a screen reader says where it is. Answers what has to hear of every focus in the stack.
 */
export function useScreenFocus(
  stack: RefObject<HTMLElement | null>,
  topKey: string | undefined,
): (event: FocusEvent<HTMLElement>) => void {
  const newestFirst = useRef<readonly Holder[]>([]);
  const holder = useRef<HTMLElement>(undefined);
  const visited = useRef(new Set<string>());
  useEffect(() => {
    const screens = stack.current;
    if (!topKey || !screens) {
      return;
    }
    const giveBack = () => {
      const last = newestFirst.current.find(({ screen }) => screen === topKey)?.control;
      if (last && !hasFocus() && isInReach(last) && !opensKeyboard(last)) {
        last.focus({ preventScroll: true });
      }
    };
    giveBack();
    const isFirstVisit = !visited.current.has(topKey);
    visited.current.add(topKey);
    let isNew = isUsed();
    /** A field that takes the focus by itself leaves the heading unsaid. */
    const hasOpenedInField = () =>
      isNew &&
      isFirstVisit &&
      newestFirst.current[0]?.screen === topKey &&
      document.activeElement?.matches("input, textarea");
    // Screens may come after their data, and controls go with their records.
    const mendFocus = () => {
      if (hasFocus()) {
        const heading = hasOpenedInField() ? findHeading(screens)?.textContent : undefined;
        if (heading) {
          announcer.announce(heading);
        }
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
    // What opened the dialog may have gone before it, as a menu does.
    const stopWatchingDialogs = onDialogGone(() => {
      giveBack();
      isNew ||= !hasFocus();
      mendFocus();
    });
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
      stopWatchingDialogs();
      clearTimeout(timer);
      screens.removeEventListener("pointerdown", letGo, { capture: true });
    };
  }, [stack, topKey]);
  return ({ target }) => {
    // Menus stand above the stack, and go before what they open.
    if (!stack.current?.contains(target)) {
      return;
    }
    holder.current = target;
    const others = newestFirst.current.filter(
      ({ screen, control }) => screen !== topKey && control.isConnected,
    );
    newestFirst.current = [{ screen: topKey, control: target }, ...others];
  };
}
