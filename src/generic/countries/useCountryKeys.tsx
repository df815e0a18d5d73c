import { type RefObject, useMemo } from "react";
import { type CellRendererProps, type FlatList, View, type ViewProps } from "react-native";
import { useLanguage } from "src/core";
import { isForBrowser } from "src/platform/browserKeys";
import { Countries, type Country } from "./countries";
import { findCountry } from "./findCountry";

/** Letters that follow each other within this time belong to one name. */
const TYPING_PAUSE = 800;
/** Until a row far away has been drawn. */
const MAX_FRAMES = 30;
const steps: Readonly<Record<string, number>> = { ArrowDown: 1, ArrowUp: -1, PageDown: 10, PageUp: -10 };

/**
 * The list keeps the row with the focus drawn, but learns of the focus through a handler that views in a browser drop.
 * Removed with its row, the focus would fall to the page, and the next keys with it.
 */
function Cell({ children, style, onLayout, onFocusCapture }: CellRendererProps<Country>) {
  return (
    <View style={style} onLayout={onLayout} onFocus={onFocusCapture as ViewProps["onFocus"]}>
      {children}
    </View>
  );
}

/** Properties of the list by which arrow keys move from country to country, and letters to the name that begins with them. */
export function useCountryKeys(
  list: RefObject<FlatList<Country> | null>,
  rowID: (country: Country) => string,
): object {
  const language = useLanguage();
  return useMemo(() => {
    let typed = { text: "", time: 0 };
    // Rows far away have no element yet. Keys that come meanwhile go on from the awaited row.
    let awaited: { index: number; frame: number } | undefined;
    const focusRow = (rows: HTMLElement, index: number, id: string, frames = MAX_FRAMES) => {
      if (awaited) {
        cancelAnimationFrame(awaited.frame);
      }
      const row = rows.querySelector<HTMLElement>(`[data-testid="${id}"]`);
      row?.focus({ preventScroll: true });
      awaited =
        row || frames === 0
          ? undefined
          : { index, frame: requestAnimationFrame(() => focusRow(rows, index, id, frames - 1)) };
    };
    const findTyped = (letter: string, current: number) => {
      // The same letter again leads to the next country that begins with it.
      const isNew = typed.text === letter || performance.now() - typed.time > TYPING_PAUSE;
      typed = { text: isNew ? letter : typed.text + letter, time: performance.now() };
      return findCountry(typed.text, isNew ? current + 1 : current, language);
    };
    const findTarget = ({ key }: KeyboardEvent, current: number): number | null => {
      const step = steps[key];
      if (step !== undefined) {
        return Math.max(0, Math.min(current + step, Countries.length - 1));
      }
      return /^\p{L}$/u.test(key) ? findTyped(key, current) : null;
    };
    return {
      CellRendererComponent: Cell,
      onKeyDown(event: KeyboardEvent) {
        const { target, currentTarget } = event;
        if (isForBrowser(event) || !(target instanceof HTMLElement)) {
          return;
        }
        const current =
          awaited?.index ?? Countries.findIndex((country) => rowID(country) === target.dataset.testid);
        const index = findTarget(event, current);
        const country = index === null ? undefined : Countries[index];
        if (index !== null && country && currentTarget instanceof HTMLElement) {
          event.preventDefault();
          list.current?.scrollToIndex({ index, viewPosition: 0.5, animated: false });
          focusRow(currentTarget, index, rowID(country));
        }
      },
    };
  }, [list, rowID, language]);
}
