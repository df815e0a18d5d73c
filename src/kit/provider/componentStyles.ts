import type { ComponentEntry, ComponentStyles, StyleValue, Theme } from "../types";

/** A component's style with every colour token replaced by its colour. */
export type ResolvedParameters = Readonly<Record<string, StyleValue | undefined>>;

export interface StyleQuery {
  appearance?: string;
  /** The chosen value of each variant group; a missing or unknown one takes the group's default. */
  variants?: Readonly<Record<string, string | undefined>>;
  states?: Readonly<Record<string, boolean | undefined>>;
}

const appearanceAliases: Readonly<Record<string, string>> = { tertiary: "ternary" };

function defaultAppearance({ meta }: ComponentEntry): string {
  const [name = "default"] =
    Object.entries(meta.appearances).find(([, { default: isDefault }]) => isDefault) ?? [];
  return name;
}

function appearanceOf(entry: ComponentEntry, wanted = ""): string {
  const name = appearanceAliases[wanted] ?? wanted;
  return name in entry.meta.appearances ? name : defaultAppearance(entry);
}

function styleKey(entry: ComponentEntry, { appearance, variants = {}, states = {} }: StyleQuery): string {
  const { variantGroups, states: knownStates } = entry.meta;
  const chosen = Object.entries(variantGroups).flatMap(([group, values]) => {
    const value = variants[group];
    return value !== undefined && value in values ? [value] : [];
  });
  const active = Object.entries(knownStates)
    .filter(([name]) => states[name])
    .sort(([, first], [, second]) => first.priority - second.priority)
    .map(([name]) => name);
  return [appearanceOf(entry, appearance), ...chosen, ...active].join(".");
}

function resolveColours(parameters: Readonly<Record<string, StyleValue>>, theme: Theme): ResolvedParameters {
  const tokens: Readonly<Record<string, string | undefined>> = theme;
  const entries = Object.entries(parameters).map(([name, value]) =>
    /color$/i.test(name) && value !== "transparent" ? [name, tokens[value]] : [name, value],
  );
  return Object.fromEntries(entries);
}

/** Looks styles up and keeps what was worked out, for as long as theme and component styles stay the same. */
export class StyleLookup {
  private readonly built = new Map<object, Map<string, unknown>>();

  constructor(
    private readonly styles: ComponentStyles,
    private readonly theme: Theme,
  ) {}

  /** `build` turns a component's parameters into ready styles; it runs once for each combination. */
  get<Result>(
    component: string,
    query: StyleQuery,
    build: (parameters: ResolvedParameters) => Result,
  ): Result {
    let results = this.built.get(build);
    if (!results) {
      results = new Map();
      this.built.set(build, results);
    }
    const id = queryId(component, query);
    if (!results.has(id)) {
      results.set(id, build(this.resolve(component, query)));
    }
    return results.get(id) as Result;
  }

  private resolve(component: string, query: StyleQuery): ResolvedParameters {
    const entry = this.styles[component];
    const parameters = entry?.styles[styleKey(entry, query)];
    return parameters ? resolveColours(parameters, this.theme) : {};
  }
}

function queryId(component: string, { appearance = "", variants, states }: StyleQuery): string {
  let id = `${component}|${appearance}`;
  for (const group in variants) {
    id += `|${variants[group] ?? ""}`;
  }
  for (const state in states) {
    id += states[state] ? "|1" : "|0";
  }
  return id;
}
