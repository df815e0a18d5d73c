import type { StyleParameters } from "src/kit/types";
import type { AppearanceSource, ComponentSource, Layer } from "../expand";
import { strict } from "../strict";
import { part, square, typography } from "../typography";

const sizes: Record<string, Layer> = {
  medium: {
    style: {
      minWidth: strict["size-medium"],
      minHeight: strict["size-medium"],
      paddingVertical: strict["input-padding-vertical-medium"],
      textFontSize: strict["text-subtitle-2-font-size"],
      textLineHeight: strict["text-subtitle-2-line-height"],
      ...part("icon", square(16)),
    },
  },
  large: {
    style: {
      minWidth: strict["size-large"],
      minHeight: strict["size-large"],
      paddingVertical: strict["input-padding-vertical-large"],
      textFontSize: strict["text-subtitle-1-font-size"],
      textLineHeight: strict["text-subtitle-1-line-height"],
      ...part("icon", square(24)),
    },
  },
};

const { fontFamily, fontWeight } = typography("subtitle-2");

const shape: StyleParameters = {
  textFontFamily: fontFamily ?? "",
  textFontWeight: fontWeight ?? "",
  borderRadius: strict["primary-border-radius"],
  borderWidth: 0,
  paddingHorizontal: 16,
  textMarginHorizontal: 0,
  textMarginBottom: 0,
  iconMarginLeft: 0,
  iconMarginRight: 8,
};

const surface = (borderColor: string, backgroundColor = borderColor): StyleParameters => ({
  borderColor,
  backgroundColor,
});
const ink = (color: string, iconColor = color): StyleParameters => ({
  textColor: color,
  iconTintColor: iconColor,
});

const inactiveInk = ink("text-disabled-color");

interface Look {
  ink: StyleParameters;
  rest: StyleParameters;
  disabled: StyleParameters;
  active: StyleParameters;
  focused: StyleParameters;
}

function status({ ink: colours, rest, disabled, active, focused }: Look): Layer {
  return {
    style: { ...rest, ...colours },
    states: { disabled: { ...disabled, ...inactiveInk }, active, focused },
  };
}

const solid = (name: string, colour: string): Look => ({
  ink: ink(colour),
  rest: surface(`color-${name}-default-border`, `color-${name}-default`),
  disabled: surface(`color-${name}-disabled-border`, `color-${name}-disabled`),
  active: surface(`color-${name}-active-border`, `color-${name}-active`),
  focused: surface(`color-${name}-focus-border`, `color-${name}-focus`),
});

const filled: AppearanceSource = {
  style: shape,
  variants: {
    size: sizes,
    status: {
      basic: status({
        ink: ink("color-basic-default"),
        rest: surface("border-basic-color-1", "background-basic-color-1"),
        disabled: surface("color-basic-disabled"),
        active: surface("color-basic-active"),
        focused: surface("color-basic-focus"),
      }),
      primary: status(solid("primary", "color-primary-button-text")),
      success: status(solid("success", "black")),
      info: status({
        ink: ink("color-info-button-text"),
        rest: surface("color-info-button-border", "color-info-button-background"),
        disabled: surface("color-info-disabled-border", "color-info-disabled"),
        active: surface("color-info-button-border-active", "color-info-button-background-active"),
        focused: surface("color-info-button-border-focus", "color-info-button-background-focus"),
      }),
      danger: status(solid("danger", "white")),
      control: status(solid("control", "text-basic-color")),
    },
  },
};

/** The colour in which each status writes on a plain background. */
const inks: Record<string, StyleParameters> = {
  basic: ink("color-basic-default"),
  primary: ink("text-primary-basic-color"),
  success: ink("green_06"),
  info: ink("text-primary-basic-color"),
  danger: ink("text-danger-focus-color"),
  control: ink("text-control-color"),
};
/** A breath of each status' colour, for what is pressed. */
const tints: Record<string, string> = {
  basic: "background-basic-color-4",
  primary: "red_02",
  success: "green_02",
  info: "red_02",
  danger: "red_02",
  control: "color-black-transparent-300",
};
const borders: Record<string, string> = {
  basic: "background-basic-color-5",
  primary: "color-primary-default",
  success: "green_05",
  info: "color-info-button-border",
  danger: "color-danger-default",
  control: "color-control-default",
};

const statusesFrom = (create: (name: string) => Look) =>
  Object.fromEntries(Object.keys(inks).map((name) => [name, status(create(name))]));

const outline: AppearanceSource = {
  style: { ...shape, borderWidth: strict["border-width"] },
  variants: {
    size: sizes,
    status: statusesFrom((name) => {
      const [border = "", tint] = [borders[name], tints[name]];
      return {
        ink: inks[name] ?? {},
        rest: surface(border, "background-button-outline"),
        disabled: surface("color-basic-disabled", "background-button-outline"),
        active: surface(border, tint),
        focused: surface(border, "background-button-outline-focused"),
      };
    }),
  },
};

const ghost: AppearanceSource = {
  style: shape,
  variants: {
    size: sizes,
    status: statusesFrom((name) => ({
      ink: inks[name] ?? {},
      rest: surface("transparent"),
      disabled: surface("transparent"),
      active: surface(tints[name] ?? "transparent"),
      focused: surface("transparent"),
    })),
  },
};

/** Stands inside banners and texts: an underlined word or two, as wide as they are. */
const ternary: AppearanceSource = {
  style: { ...shape, paddingHorizontal: 0, textBorderBottomWidth: strict["border-width"] },
  variants: {
    size: {
      medium: { style: { ...sizes.medium?.style, minWidth: 0 } },
      large: { style: { ...sizes.large?.style, minWidth: 0 } },
    },
    status: statusesFrom((name) => ({
      ink: { ...inks[name], textBorderBottomColor: String(inks[name]?.textColor) },
      rest: surface("transparent"),
      disabled: { ...surface("transparent"), textBorderBottomColor: "text-disabled-color" },
      active: { ...surface("transparent"), textBorderBottomColor: "transparent" },
      focused: surface("transparent"),
    })),
  },
};

interface SoftLook {
  ink: StyleParameters;
  rest: string;
  active: string;
  focused: string;
}
const softLooks: Record<string, SoftLook> = {
  basic: {
    ink: ink("color-basic-default"),
    rest: "background-basic-color-4",
    active: "background-basic-color-5",
    focused: "background-basic-color-4",
  },
  primary: {
    ink: ink("red_06"),
    rest: "color-soft-primary-button-background",
    active: "color-soft-primary-button-background-active",
    focused: "color-soft-primary-button-background-focused",
  },
  success: {
    ink: ink("green_06", "color-soft-success-button-icon"),
    rest: "color-soft-success-button-background",
    active: "color-soft-success-button-background-active",
    focused: "color-soft-success-button-background-focused",
  },
  info: { ink: ink("blue_06"), rest: "blue_02", active: "blue_03", focused: "blue_03" },
  danger: { ink: ink("red_06"), rest: "red_02", active: "red_03", focused: "red_03" },
  control: {
    ink: ink("text-basic-color"),
    rest: "background-basic-color-3",
    active: "background-basic-color-4",
    focused: "background-basic-color-4",
  },
};

const soft: AppearanceSource = {
  style: shape,
  variants: {
    size: sizes,
    status: Object.fromEntries(
      Object.entries(softLooks).map(([name, look]) => [
        name,
        status({
          ink: look.ink,
          rest: surface(look.rest),
          disabled: surface("color-soft-button-background-disabled"),
          active: surface(look.active),
          focused: surface(look.focused),
        }),
      ]),
    ),
  },
};

export const Button: ComponentSource = {
  parameters: {
    minWidth: "number",
    minHeight: "number",
    paddingHorizontal: "number",
    paddingVertical: "number",
    borderRadius: "number",
    borderColor: "string",
    borderWidth: "number",
    backgroundColor: "string",
    textMarginHorizontal: "number",
    textMarginBottom: "number",
    textFontFamily: "string",
    textFontSize: "number",
    textFontWeight: "string",
    textLineHeight: "number",
    textColor: "string",
    iconWidth: "number",
    iconHeight: "number",
    iconTintColor: "string",
    iconMarginLeft: "number",
    iconMarginRight: "number",
    textBorderBottomWidth: "number",
  },
  variantGroups: {
    size: { default: "medium", values: ["medium", "large"] },
    status: { default: "primary", values: ["basic", "primary", "success", "info", "danger", "control"] },
  },
  states: {
    disabled: { priority: 1, scope: "all" },
    active: { priority: 2, scope: "all" },
    focused: { priority: 3, scope: "mobile" },
  },
  appearances: { filled, outline, ghost, ternary, soft },
};
