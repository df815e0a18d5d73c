import type { Theme, ThemeSource } from "../types";

const resolved = new WeakMap<ThemeSource, Theme>();

function resolveReference(tokens: Readonly<Record<string, string>>, name: string): string | undefined {
  const value = tokens[name];
  return value?.startsWith("$") ? resolveReference(tokens, value.slice(1)) : value;
}

/** The theme with every reference replaced by the value it leads to. */
export function resolveTheme(source: ThemeSource): Theme {
  const known = resolved.get(source);
  if (known) {
    return known;
  }
  const tokens = source as Readonly<Record<string, string>>;
  const theme = Object.fromEntries(
    Object.keys(tokens).map((name) => [name, resolveReference(tokens, name)]),
  ) as Theme;
  resolved.set(source, theme);
  return theme;
}
