/*
 * Builds style fragments for the component sources: `typography` reads a text group from `strict`,
 * and `part` prefixes the names for one part of a component.
 */
import type { StyleParameters } from "src/kit/types";
import { strict } from "./strict";

type Token = keyof typeof strict;
/**
 * Distributes over the token names, so `text-caption-1-font-size` yields `caption-1` and other
 * tokens drop out.
 */
type GroupOf<Name> = Name extends `text-${infer Group}-font-size` ? Group : never;
type TextGroup = GroupOf<Token>;

/**
 * Follows one step, and just for these two references; other values are returned unchanged.
 */
function readToken(token: Token): string | number {
  const value = strict[token];
  return value === "$text-font-family" || value === "$text-font-family-medium"
    ? strict[value.slice(1) as Token]
    : value;
}

/** The face and sizes of a text group. */
export function typography(group: TextGroup): StyleParameters {
  return {
    fontFamily: readToken(`text-${group}-font-family`),
    fontSize: readToken(`text-${group}-font-size`),
    fontWeight: readToken(`text-${group}-font-weight`),
    lineHeight: readToken(`text-${group}-line-height`),
  };
}

/** A style as parameters of one part of a component: `part("text", { color })` gives `textColor`. */
export function part(name: string, ...styles: readonly StyleParameters[]): StyleParameters {
  // When styles share a property, the last one wins.
  const entries = styles
    .flatMap((style) => Object.entries(style))
    .map(([property, value]) => [`${name}${property.charAt(0).toUpperCase()}${property.slice(1)}`, value]);
  return Object.fromEntries(entries);
}

export const square = (size: number): StyleParameters => ({ width: size, height: size });
