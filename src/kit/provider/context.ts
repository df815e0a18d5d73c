import { createContext, useContext } from "react";
import type { Theme } from "../types";
import type { ResolvedParameters, StyleLookup, StyleQuery } from "./componentStyles";

interface Design {
  theme: Theme;
  lookup: StyleLookup;
}

export const DesignContext = createContext<Design | null>(null);

function useDesign(): Design {
  const design = useContext(DesignContext);
  if (!design) {
    throw new Error("Components of the kit stand inside an ApplicationProvider.");
  }
  return design;
}

/** The tokens of the active scheme, by name. */
export function useTheme(): Theme {
  return useDesign().theme;
}

const themedStyles = new WeakMap<Theme, Map<unknown, unknown>>();

/**
 * Styles that need colours. `create` stands outside the component, so that its result is made once for each
 * theme and shared by all its users.
 */
export function useThemedStyles<Styles>(create: (theme: Theme) => Styles): Styles {
  const theme = useTheme();
  let styles = themedStyles.get(theme);
  if (!styles) {
    styles = new Map();
    themedStyles.set(theme, styles);
  }
  if (!styles.has(create)) {
    styles.set(create, create(theme));
  }
  return styles.get(create) as Styles;
}

type StyleGetter<Result> = (query: StyleQuery) => Result;

/** Answers the ready styles of a component of the kit in an appearance, with its variants and states. */
export function useStyleGetter<Result>(
  component: string,
  build: (parameters: ResolvedParameters) => Result,
): StyleGetter<Result> {
  const { lookup } = useDesign();
  return (query) => lookup.get(component, query, build);
}

export function useComponentStyles<Result>(
  component: string,
  query: StyleQuery,
  build: (parameters: ResolvedParameters) => Result,
): Result {
  return useStyleGetter(component, build)(query);
}
