import type { ComponentEntry, ComponentMeta, StateMeta, StyleParameters } from "src/kit/types";

/** Parameters, and what changes in them while a state holds. */
export interface Layer {
  style?: StyleParameters;
  states?: Readonly<Record<string, StyleParameters>>;
}
export interface AppearanceSource extends Layer {
  /** By group, then by value. */
  variants?: Readonly<Record<string, Readonly<Record<string, Layer>>>>;
}
export interface ComponentSource {
  scope?: "all" | "mobile";
  /** Only for parameters that no appearance sets, or to fix their order. */
  parameters?: Readonly<Record<string, "number" | "string">>;
  /** Values of each group; the default one is named apart. */
  variantGroups?: Readonly<Record<string, { default: string; values: readonly string[] }>>;
  states?: Readonly<Record<string, Omit<StateMeta, "default">>>;
  /** The first is the default. */
  appearances: Readonly<Record<string, AppearanceSource>>;
}

const flags = (names: readonly string[], chosen?: string) =>
  Object.fromEntries(names.map((name) => [name, { default: name === chosen }]));

function parameterTypes({ parameters, appearances }: ComponentSource): ComponentMeta["parameters"] {
  const types: Record<string, { type: "number" | "string" }> = {};
  for (const [name, type] of Object.entries(parameters ?? {})) {
    types[name] = { type };
  }
  const layers = Object.values(appearances).flatMap((appearance) => [
    appearance,
    ...Object.values(appearance.variants ?? {}).flatMap((values) => Object.values(values)),
  ]);
  for (const style of layers.flatMap((layer) => [layer.style ?? {}, ...Object.values(layer.states ?? {})])) {
    for (const [name, value] of Object.entries(style)) {
      types[name] ??= { type: typeof value === "number" ? "number" : "string" };
    }
  }
  return types;
}

function describe(source: ComponentSource): ComponentMeta {
  const appearances = Object.keys(source.appearances);
  const groups = Object.entries(source.variantGroups ?? {});
  const states = Object.entries(source.states ?? {});
  return {
    scope: source.scope ?? "all",
    parameters: parameterTypes(source),
    appearances: flags(appearances, appearances[0]),
    variantGroups: Object.fromEntries(
      groups.map(([group, { default: chosen, values }]) => [group, flags(values, chosen)]),
    ),
    states: Object.fromEntries(states.map(([name, state]) => [name, { default: false, ...state }])),
  };
}

interface Choice {
  key: string;
  layers: readonly Layer[];
}

/** Every choice of at most one value a group; a group left out takes its default. */
function chooseVariants(
  name: string,
  appearance: AppearanceSource,
  groups: ComponentSource["variantGroups"],
): Choice[] {
  let choices: Choice[] = [{ key: name, layers: [appearance] }];
  for (const [group, { default: fallback, values }] of Object.entries(groups ?? {})) {
    const layerOf = (value: string): Layer => appearance.variants?.[group]?.[value] ?? {};
    choices = choices.flatMap(({ key, layers }) => [
      { key, layers: [...layers, layerOf(fallback)] },
      ...values.map((value) => ({ key: `${key}.${value}`, layers: [...layers, layerOf(value)] })),
    ]);
  }
  return choices;
}

/** One complete style for every combination of appearance, variants and states; later layers win. */
function expandStyles(source: ComponentSource): ComponentEntry["styles"] {
  const styles: Record<string, StyleParameters> = {};
  const states = Object.entries(source.states ?? {})
    .sort(([, first], [, second]) => first.priority - second.priority)
    .map(([name]) => name);
  for (const [name, appearance] of Object.entries(source.appearances)) {
    for (const { key, layers } of chooseVariants(name, appearance, source.variantGroups)) {
      let expanded: [key: string, style: StyleParameters][] = [
        [key, Object.assign({}, ...layers.map(({ style }) => style))],
      ];
      for (const state of states) {
        const change: StyleParameters = Object.assign({}, ...layers.map((layer) => layer.states?.[state]));
        expanded = expanded.concat(
          expanded.map(([known, style]) => [`${known}.${state}`, { ...style, ...change }]),
        );
      }
      for (const [styleKey, style] of expanded) {
        styles[styleKey] = style;
      }
    }
  }
  return styles;
}

/** The styles are worked out when the component is first drawn: the start has no time for those of all. */
export function expandComponent(source: ComponentSource): ComponentEntry {
  let styles: ComponentEntry["styles"] | undefined;
  return {
    meta: describe(source),
    get styles() {
      styles ??= expandStyles(source);
      return styles;
    },
  };
}
