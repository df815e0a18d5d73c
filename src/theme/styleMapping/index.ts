/*
 * Gathers the component sources under their names and publishes them, expanded, together with the
 * `strict` tokens.
 */
import type { ComponentEntry } from "src/kit/types";
import { Button } from "./components/Button";
import * as controls from "./components/controls";
import * as navigation from "./components/navigation";
import * as surfaces from "./components/surfaces";
import { Text } from "./components/Text";
import { type ComponentSource, expandComponent } from "./expand";
import { strict } from "./strict";

/**
 * The export names of the spread modules become component names, so a helper exported there would
 * count as a component.
 */
const sources: Readonly<Record<string, ComponentSource>> = {
  Text,
  Button,
  ...surfaces,
  ...controls,
  ...navigation,
};

/** The design of every component of the kit: colours by token name, sizes as numbers. */
export const styleMapping: {
  readonly strict: typeof strict;
  /**
   * Reading `styles` of an entry works them out once and keeps them; `meta` is ready from the
   * start.
   */
  readonly styles: Readonly<Record<string, ComponentEntry>>;
} = Object.freeze({
  strict,
  styles: Object.freeze(
    Object.fromEntries(Object.entries(sources).map(([name, source]) => [name, expandComponent(source)])),
  ),
});
