/*
 * Declares the style sources of the navigation components as plain data, with colours given as
 * token names. The index collects the exports by name, and `expandComponent` turns each into
 * styles under keys such as `default.selected`. The two bottom components are limited to the
 * mobile scope and list their parameters; the others fall back to scope `all` and have their
 * parameter types read off the style values.
 */
import type { ComponentSource } from "../expand";
import { strict } from "../strict";
import { part, square, typography } from "../typography";

/**
 * `borderTopColor` and `borderTopWidth` have to be listed because neither appearance sets them, so
 * they could not be derived from the styles. `noIndicator` hides the bar with height 0 and a
 * transparent colour instead of leaving the parameters out, so both styles stay complete.
 */
export const BottomNavigation: ComponentSource = {
  scope: "mobile",
  parameters: {
    minHeight: "number",
    paddingVertical: "number",
    backgroundColor: "string",
    borderTopColor: "string",
    borderTopWidth: "number",
    indicatorHeight: "number",
    indicatorBackgroundColor: "string",
  },
  appearances: {
    default: {
      style: {
        minHeight: strict["size-giant"],
        paddingVertical: 4,
        backgroundColor: "transparent",
        indicatorHeight: 4,
        indicatorBackgroundColor: "color-primary-default",
      },
    },
    noIndicator: {
      style: {
        minHeight: strict["size-giant"],
        paddingVertical: 4,
        backgroundColor: "transparent",
        indicatorHeight: 0,
        indicatorBackgroundColor: "transparent",
      },
    },
  },
};

/**
 * The font family is read straight from `strict`, not through `typography`, so no line height
 * comes with it.
 */
const tabShape = {
  textMarginVertical: 1,
  textFontSize: strict["text-caption-1-font-size"],
  textFontWeight: strict["text-caption-1-font-weight"],
  textFontFamily: strict["text-font-family"],
  iconWidth: 20,
  iconHeight: 20,
  iconMarginVertical: 1,
  textColor: "text-basic-color",
  iconTintColor: "color-basic-default",
};

/**
 * Two appearances with `selected` on or off give four styles. `alternative` has no change for the
 * state, so `alternative.selected` equals `alternative`.
 */
export const BottomNavigationTab: ComponentSource = {
  scope: "mobile",
  parameters: {
    paddingHorizontal: "number",
    paddingVertical: "number",
    iconMarginVertical: "number",
    iconWidth: "number",
    iconHeight: "number",
    iconTintColor: "string",
    textMarginVertical: "number",
    textColor: "string",
    textFontFamily: "string",
    textFontSize: "number",
    textFontWeight: "string",
  },
  states: { selected: { priority: 0, scope: "mobile" } },
  appearances: {
    default: {
      style: tabShape,
      states: { selected: { textColor: "text-primary-color", iconTintColor: "text-primary-color" } },
    },
    alternative: { style: tabShape },
  },
};

/**
 * The `part` calls flatten into names such as `titleFontSize`, `titleLineHeight` and
 * `subtitleColor`.
 */
export const TopNavigation: ComponentSource = {
  appearances: {
    default: {
      style: {
        minHeight: strict["size-giant"],
        paddingHorizontal: 16,
        paddingVertical: 4,
        backgroundColor: "background-basic-color-1",
        ...part("title", typography("heading-6"), { color: "text-basic-color" }),
        ...part("subtitle", typography("caption-1"), { color: "text-hint-color" }),
      },
    },
  },
};

export const TopNavigationAction: ComponentSource = {
  appearances: {
    default: {
      style: {
        marginLeft: 8,
        marginRight: 12,
        ...part("icon", square(24), { tintColor: "text-basic-color" }),
      },
    },
  },
};

export const TabBar: ComponentSource = {
  appearances: {
    default: {
      style: {
        minHeight: strict["size-large"],
        backgroundColor: "background-basic-color-1",
        borderBottomWidth: strict["border-width"],
        borderBottomColor: "background-basic-color-4",
      },
    },
  },
};

/**
 * The indicator keeps its height of 3 in both states and is merely transparent at rest, so
 * selecting a tab changes three colours and no size.
 */
export const Tab: ComponentSource = {
  states: { selected: { priority: 0, scope: "all" } },
  appearances: {
    default: {
      style: {
        minHeight: strict["size-large"],
        paddingHorizontal: 8,
        ...part("text", typography("subtitle-2"), { color: "text-hint-color" }),
        ...part("icon", square(20), { tintColor: "text-hint-color", marginBottom: 2 }),
        ...part("indicator", { height: 3, borderRadius: 2, backgroundColor: "transparent" }),
      },
      states: {
        selected: {
          textColor: "color-tab-focus",
          iconTintColor: "color-tab-focus",
          indicatorBackgroundColor: "color-tab-focus",
        },
      },
    },
  },
};

export const TabView: ComponentSource = { appearances: { default: { style: { flex: 1 } } } };
