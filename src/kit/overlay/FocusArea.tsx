import { type ReactNode, useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";

const FOCUSABLE = '[tabindex="0"], input:not([disabled]), textarea:not([disabled]), a[href]';

const focusableIn = (area: HTMLElement) => [...area.querySelectorAll<HTMLElement>(FOCUSABLE)];

/** Where the focus begins: at what is already chosen, else at the first control. */
function focusFirst(area: HTMLElement): void {
  const chosen = area.querySelector<HTMLElement>('[aria-selected="true"][tabindex="0"]');
  (chosen ?? focusableIn(area)[0] ?? area).focus({ preventScroll: chosen === null });
}

function keepInside(area: HTMLElement, event: KeyboardEvent): void {
  if (event.key !== "Tab") {
    return;
  }
  const elements = focusableIn(area);
  const [edge, other] = event.shiftKey ? [elements[0], elements.at(-1)] : [elements.at(-1), elements[0]];
  if (document.activeElement === edge || !area.contains(document.activeElement)) {
    event.preventDefault();
    other?.focus();
  }
}

/** Takes the focus when it appears, keeps it while it stands, and gives it back when it goes. */
export function FocusArea({ children }: { children: ReactNode }) {
  const ref = useRef<View>(null);
  useEffect(() => {
    const area: unknown = ref.current;
    if (!(area instanceof HTMLElement)) {
      return;
    }
    const before = document.activeElement;
    const onKeyDown = (event: KeyboardEvent) => keepInside(area, event);
    focusFirst(area);
    document.addEventListener("keydown", onKeyDown);
    return () => {
      document.removeEventListener("keydown", onKeyDown);
      if (before instanceof HTMLElement) {
        before.focus({ preventScroll: true });
      }
    };
  }, []);
  return (
    <View ref={ref} tabIndex={-1} style={styles.area}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, outlineWidth: 0, pointerEvents: "box-none" },
});
