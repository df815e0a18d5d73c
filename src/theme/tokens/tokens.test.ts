/*
 * Compares the base and the vendoro themes in both modes: which tokens they hold, whether
 * references end in a real value, and what chosen tokens resolve to.
 */
import { resolveTheme } from "src/kit/provider/resolveTheme";
import { describe, expect, it } from "vitest";
import * as base from "./base";
import * as vendoro from "./vendoro";

/**
 * The order matters: the tests below take the themes by position.
 */
const themes = {
  baseLight: base.lightTheme,
  baseDark: base.darkTheme,
  light: vendoro.lightTheme,
  dark: vendoro.darkTheme,
};

describe("colour tokens", () => {
  it("are the same in the light and the dark scheme", () => {
    const [baseLight, baseDark, light, dark] = Object.values(themes).map((theme) =>
      Object.keys(theme).sort(),
    );
    expect(baseDark).toEqual(baseLight);
    expect(dark).toEqual(light);
    // The vendoro theme may add tokens but must hold all those of the base.
    expect(light).toEqual(expect.arrayContaining(baseLight ?? []));
  });

  it("lead to a colour or a font in every theme", () => {
    for (const theme of Object.values(themes)) {
      // A `$name` left unresolved or a missing value matches none of the forms and is listed as a
      // stray. Hex digits must be upper case.
      const strays = Object.entries(resolveTheme(theme)).filter(
        ([, value]) =>
          !/^(#[0-9A-F]{6}|rgba\(.+\)|transparent|Geomanist.*|ProximaNova-.*)$/.test(value ?? ""),
      );
      expect(strays).toEqual([]);
    }
  });

  // The columns are base light, base dark, light and dark. The active tag stays `#23E5DB` in base
  // dark because that theme keeps its light colour.
  it.each([
    ["color-primary-default", "#002F34", "#F2F4F5", "#E00000", "#ED0D0D"],
    ["background-basic-color-1", "#FFFFFF", "#12151B", "#FFFFFF", "#12151B"],
    ["color-warning-active-border", "#D2B982", "#FFF6D9", "#E39E00", "#F7D088"],
    ["color-tab-focus", "#3A77FF", "#4C7BE6", "#E00000", "#FEF5F5"],
    ["color-active-tag-background", "#23E5DB", "#23E5DB", "#E8F7E8", "#E8F7E8"],
    ["color-rejected-tag-text", "#FFFFFF", "#FFFFFF", "#BA0000", "#BA0000"],
    ["color-default-tag-background", "#002F34", "#F2F4F5", "#EDEEEE", "#EDEEEE"],
    ["grey_09", "#F9FAF9", "#191C22", "#F9FAF9", "#F9FAF9"],
    ["wallet-background", "#CEDDFF", "#1D3C81", "#FEF5F5", "#351919"],
  ] as const)("%s follows the palette of its theme", (token, ...colours) => {
    expect(Object.values(themes).map((theme) => resolveTheme(theme)[token])).toEqual(colours);
  });
});
