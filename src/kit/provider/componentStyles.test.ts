import { expect, it, vi } from "vitest";
import type { ComponentStyles, Theme } from "../types";
import { type ResolvedParameters, StyleLookup } from "./componentStyles";

const flag = (isDefault = false) => ({ default: isDefault });
const styles: ComponentStyles = {
  Button: {
    meta: {
      scope: "all",
      parameters: {},
      appearances: { filled: flag(true), ternary: flag() },
      variantGroups: {
        size: { medium: flag(true), large: flag() },
        status: { basic: flag(true), danger: flag() },
      },
      states: {
        active: { default: false, priority: 2, scope: "all" },
        disabled: { default: false, priority: 1, scope: "all" },
      },
    },
    styles: {
      filled: { textColor: "red", minHeight: 1 },
      "filled.danger": { minHeight: 2 },
      "filled.large.danger.disabled.active": { minHeight: 3 },
      ternary: { minHeight: 4, backgroundColor: "transparent", textColor: "missing" },
    },
  },
};
const theme = { red: "#E00000" } as unknown as Theme;

it.each([
  [{}, { textColor: "#E00000", minHeight: 1 }],
  [{ variants: { status: "danger", size: undefined } }, { minHeight: 2 }],
  [
    { appearance: "filled", variants: { size: "huge", status: "unheard-of" } },
    { textColor: "#E00000", minHeight: 1 },
  ],
  [
    {
      variants: { size: "large", status: "danger" },
      states: { active: true, disabled: true, focused: true },
    },
    { minHeight: 3 },
  ],
  [{ appearance: "tertiary" }, { minHeight: 4, backgroundColor: "transparent", textColor: undefined }],
  [{ appearance: "unheard-of" }, { textColor: "#E00000", minHeight: 1 }],
])("finds the style of %j", (query, expected) => {
  expect(new StyleLookup(styles, theme).get("Button", query, (parameters) => parameters)).toEqual(expected);
});

it("works each style out once", () => {
  const lookup = new StyleLookup(styles, theme);
  const build = vi.fn((parameters: ResolvedParameters) => ({ ...parameters }));
  const first = lookup.get("Button", { states: { active: false } }, build);
  expect(lookup.get("Button", { states: { active: false } }, build)).toBe(first);
  lookup.get("Button", { variants: { status: "danger" } }, build);
  expect(build).toHaveBeenCalledTimes(2);
});
