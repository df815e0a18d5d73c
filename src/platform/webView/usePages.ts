import { useCallback, useState } from "react";
import { isSameSource } from "./pages.ts";
import type { WebViewSource } from "./types.ts";

export interface ShownPage {
  /** Every page gets a frame of its own, so that the browser's history stays free of them. */
  id: number;
  source: WebViewSource;
}

export interface Pages {
  shown: ShownPage;
  canGoBack: boolean;
  open(address: string): void;
  back(): void;
  reload(): void;
}

/** The pages that the view has shown, the present one last. Another `source` starts anew. */
export function usePages(source: WebViewSource): Pages {
  const [state, setState] = useState({ first: source, history: [source], id: 0 });
  const current = isSameSource(state.first, source)
    ? state
    : { first: source, history: [source], id: state.id + 1 };
  if (current !== state) {
    setState(current);
  }

  const change = useCallback((next: (history: WebViewSource[]) => WebViewSource[]) => {
    setState(({ first, history, id }) => ({ first, history: next(history), id: id + 1 }));
  }, []);
  return {
    shown: { id: current.id, source: current.history.at(-1) ?? source },
    canGoBack: current.history.length > 1,
    open: useCallback((uri) => change((history) => [...history, { uri }]), [change]),
    back: useCallback(
      () => change((history) => (history.length > 1 ? history.slice(0, -1) : history)),
      [change],
    ),
    reload: useCallback(() => change((history) => history), [change]),
  };
}
