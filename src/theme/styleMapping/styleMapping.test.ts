/*
 * Checks the expanded styles against the themes, from the number of keys to whether text can be
 * read. The first suite looks up single styles by key and then walks through all of them, which
 * forces every lazy expansion. The second runs once for each mode: it resolves the theme, looks up
 * the colours that the styles name and measures their contrast. The small functions between the
 * suites do that calculation.
 */
import { resolveTheme } from "src/kit/provider/resolveTheme";
import { describe, expect, it } from "vitest";
import { adjustStyles } from "../adjustStyles";
import { darkTheme, lightTheme } from "../tokens/vendoro";
import { styleMapping } from ".";

const { styles } = styleMapping;
/**
 * An unknown component or key gives undefined.
 */
const styleOf = (component: string, key: string) => styles[component]?.styles[key];

describe("style mapping", () => {
  // A group adds one to its number of values, for the key that omits it, and a state doubles the
  // total. `BottomNavigationTab` has 2 appearances × 2 = 4.
  it("holds a style for every combination", () => {
    const counts = ["Avatar", "BottomNavigation", "BottomNavigationTab", "Button"].map(
      (component) => Object.keys(styles[component]?.styles ?? {}).length,
    );
    expect(counts).toEqual([12, 2, 4, 840]);
  });

  it("gives each style complete, later states over earlier ones", () => {
    // Both states show here: the text and icon keep the disabled colour, while background and
    // border are those of `active`.
    expect(styleOf("Button", "filled.medium.info.disabled.active")).toEqual({
      minWidth: 38,
      minHeight: 38,
      paddingHorizontal: 16,
      paddingVertical: 10,
      borderRadius: 8,
      borderColor: "color-info-button-border-active",
      borderWidth: 0,
      backgroundColor: "color-info-button-background-active",
      textMarginHorizontal: 0,
      textMarginBottom: 0,
      textFontFamily: "ProximaNova-Bold",
      textFontSize: 14,
      textFontWeight: "500",
      textLineHeight: 18,
      textColor: "text-disabled-color",
      iconWidth: 16,
      iconHeight: 16,
      iconTintColor: "text-disabled-color",
      iconMarginLeft: 0,
      iconMarginRight: 8,
    });
    expect(styleOf("Button", "filled.medium.danger.disabled.active.focused")).toMatchObject({
      borderColor: "color-danger-focus-border",
      backgroundColor: "color-danger-focus",
      textColor: "text-disabled-color",
    });
    // An omitted size and status must give the same style as the defaults written out.
    expect(styleOf("Button", "filled")).toEqual(styleOf("Button", "filled.medium.primary"));
    expect(styleOf("Avatar", "default.rounded.tiny")).toEqual({
      roundCoefficient: 0.3,
      width: 24,
      height: 24,
    });
  });

  it("names colours that the edition's themes hold, and sizes as numbers", () => {
    for (const [component, { styles: entries }] of Object.entries(styles)) {
      for (const [key, style] of Object.entries(entries)) {
        // Collects the offending pairs, so a failure shows the parameter and its value. Names
        // ending in "color" must hold a token or `transparent`; font sizes and line heights must
        // be numbers.
        const wrong = Object.entries(style).filter(([name, value]) =>
          /color$/i.test(name)
            ? value !== "transparent" && !(value in lightTheme)
            : /fontSize|lineHeight/i.test(name) && typeof value !== "number",
        );
        expect(wrong, `${component} ${key}`).toEqual([]);
      }
    }
  });

  it("grows with the font size in its texts alone", () => {
    // Without a change of size the very same object must come back, not an equal copy.
    expect(adjustStyles(0)).toBe(styles);
    const before = styleOf("Button", "outline.large");
    // Spreading `before` first demands that everything but the two text sizes stays as it was.
    expect(adjustStyles(3).Button?.styles["outline.large"]).toEqual({
      ...before,
      textFontSize: 19,
      textLineHeight: 23,
    });
    expect(adjustStyles(3).Text?.styles["default.c1"]).toMatchObject({ fontSize: 15, lineHeight: 17 });
    expect(adjustStyles(3).Button?.meta).toBe(styles.Button?.meta);
  });
});

/**
 * Turns an sRGB channel from 0 to 1 into linear light, so 0.5 becomes about 0.21.
 */
const channel = (value: number) => (value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4);

/**
 * Expects `#RRGGBB`, with the channels read at positions 1, 3 and 5. `#FF0000` gives 0.2126.
 */
function luminance(colour: string): number {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((at) =>
    channel(Number.parseInt(colour.slice(at, at + 2), 16) / 255),
  );
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/**
 * Sorting makes the order of the arguments irrelevant. The result runs from 1 for equal colours to
 * 21 for black on white: 1.05 / 0.05.
 */
function contrast(first: string, second: string): number {
  const [darker = 0, lighter = 0] = [luminance(first), luminance(second)].sort((a, b) => a - b);
  return (lighter + 0.05) / (darker + 0.05);
}

describe.each([
  ["light", lightTheme],
  ["dark", darkTheme],
])("texts in %s mode", (_, source) => {
  const theme: Readonly<Record<string, string>> = resolveTheme(source);
  const page = theme["background-basic-color-1"] ?? "";

  it.each([
    [
      "Text",
      ["basic", "primary", "success", "info", "danger", "info-primary", "primary-basic", "info-basic"],
    ],
    ["Button", ["basic", "primary", "success", "info", "danger"]],
    ["Chip", ["basic", "primary", "info"]],
  ])("%s can be read", (component, statuses) => {
    // The keys name no size, so a component with sizes is tested in its default one.
    const keys = Object.keys(styles[component]?.meta.appearances ?? {})
      .filter((appearance) => !["alternative", "disabled"].includes(appearance))
      .flatMap((appearance) => statuses.map((status) => `${appearance}.${status}`));
    const tooPale = keys.filter((key) => {
      const style = styleOf(component, key) ?? {};
      // A background that is absent, transparent or not a hex colour is measured as the page
      // behind it.
      const background = theme[style.backgroundColor ?? ""] ?? page;
      const text = theme[style.textColor ?? style.color ?? ""] ?? "";
      return contrast(text, background.startsWith("#") ? background : page) < 4.5;
    });
    expect(tooPale).toEqual([]);
  });

  it("hints in a field can be read", () => {
    expect(contrast(theme["color-input-placeholder"] ?? "", page)).toBeGreaterThan(4.5);
  });

  it("tags can be read", () => {
    // Pairs the tokens by name: `color-active-tag-text` is held against
    // `color-active-tag-background`.
    const tooPale = Object.keys(theme).filter(
      (token) =>
        token.endsWith("-tag-text") &&
        contrast(theme[token] ?? "", theme[token.replace("-text", "-background")] ?? "") < 4.5,
    );
    expect(tooPale).toEqual([]);
  });
});
