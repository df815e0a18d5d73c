import type { ComponentEntry, ComponentMeta, StateMeta, StyleParameters, StyleValue } from "src/kit/types";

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

function describe(source: ComponentSource, styles: Readonly<Record<string, StyleParameters>>): ComponentMeta {
  const parameters = { ...source.parameters };
  for (const [name, value] of Object.values(styles).flatMap((style) => Object.entries<StyleValue>(style))) {
    parameters[name] ??= typeof value === "number" ? "number" : "string";
  }
  const appearances = Object.keys(source.appearances);
  const groups = Object.entries(source.variantGroups ?? {});
  return {
    scope: source.scope ?? "all",
    parameters: Object.fromEntries(Object.entries(parameters).map(([name, type]) => [name, { type }])),
    appearances: flags(appearances, appearances[0]),
    variantGroups: Object.fromEntries(
      groups.map(([group, { default: chosen, values }]) => [group, flags(values, chosen)]),
    ),
    states: Object.fromEntries(
      Object.entries(source.states ?? {}).map(([name, state]) => [name, { default: false, ...state }]),
    ),
  };
}

/** Every choice of at most one value a group; a group left out takes its default. */
function combineVariants({ variantGroups = {} }: ComponentSource) {
  let choices: { key: string; chosen: Record<string, string> }[] = [{ key: "", chosen: {} }];
  for (const [group, { default: fallback, values }] of Object.entries(variantGroups)) {
    choices = choices.flatMap(({ key, chosen }) => [
      { key, chosen: { ...chosen, [group]: fallback } },
      ...values.map((value) => ({ key: `${key}.${value}`, chosen: { ...chosen, [group]: value } })),
    ]);
  }
  return choices;
}

/** Every set of states, each in rising priority. */
function combineStates({ states = {} }: ComponentSource): string[][] {
  const names = Object.keys(states).sort((a, b) => (states[a]?.priority ?? 0) - (states[b]?.priority ?? 0));
  const sets: string[][] = [[]];
  for (const name of names) {
    sets.push(...sets.map((set) => [...set, name]));
  }
  return sets;
}

/** One complete style for every combination of appearance, variants and states; later layers win. */
export function expandComponent(source: ComponentSource): ComponentEntry {
  const styles: Record<string, StyleParameters> = {};
  const variantChoices = combineVariants(source);
  const stateSets = combineStates(source);
  for (const [name, appearance] of Object.entries(source.appearances)) {
    for (const { key, chosen } of variantChoices) {
      const variants = Object.entries(chosen).map(([group, value]) => appearance.variants?.[group]?.[value]);
      const layers: (Layer | undefined)[] = [appearance, ...variants];
      const resting = Object.assign({}, ...layers.map((layer) => layer?.style));
      for (const states of stateSets) {
        const changes = states.flatMap((state) => layers.map((layer) => layer?.states?.[state]));
        styles[[`${name}${key}`, ...states].join(".")] = Object.assign({}, resting, ...changes);
      }
    }
  }
  return { meta: describe(source, styles), styles };
}
