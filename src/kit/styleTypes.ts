import type { ThemeToken } from "src/theme/types";

/** The tokens of the active scheme, with every reference resolved. A token that the scheme lacks has no value. */
export type Theme = Readonly<Record<ThemeToken, string>>;
/** As a theme is written: "$name" stands for another token of the same theme. */
export type ThemeSource = Readonly<Partial<Record<ThemeToken, string>>>;

export type StyleValue = number | string;
export type StyleParameters = Readonly<Record<string, StyleValue>>;

interface VariantMeta {
  readonly default: boolean;
}
export interface StateMeta extends VariantMeta {
  readonly priority: number;
  readonly scope: "all" | "mobile";
}
export interface ComponentMeta {
  readonly scope: "all" | "mobile";
  readonly parameters: Readonly<Record<string, { readonly type: "number" | "string" }>>;
  readonly appearances: Readonly<Record<string, VariantMeta>>;
  readonly variantGroups: Readonly<Record<string, Readonly<Record<string, VariantMeta>>>>;
  readonly states: Readonly<Record<string, StateMeta>>;
}
/** `styles` holds one complete style for each appearance, variants and states, joined by dots. */
export interface ComponentEntry {
  readonly meta: ComponentMeta;
  readonly styles: Readonly<Record<string, StyleParameters>>;
}
export type ComponentStyles = Readonly<Record<string, ComponentEntry>>;
