/*
 * Declares the style sources of containers, rows, cards and overlays. Unexported constants hold
 * the shared shapes, and appearances spread them and override single parameters, so the order of
 * spreads decides which value wins. On expansion the layers are applied in a fixed order: the
 * appearance, then its variants, then the states by rising priority. A value set by a variant
 * therefore hides the same one in the appearance, and a state hides both.
 */
import type { ComponentSource } from "../expand";
import { strict } from "../strict";
import { part, square, typography } from "../typography";

/**
 * Each level is both a variant value and the ending of a `background-basic-color-` token, so a new
 * level needs a token of that name.
 */
const levels = ["1", "2", "3", "4", "5"];

/**
 * The colour comes from the variant layer alone. The key `default` takes level 1 and so equals
 * `default.1`.
 */
export const Layout: ComponentSource = {
  variantGroups: { level: { default: "1", values: levels } },
  appearances: {
    default: {
      variants: {
        level: Object.fromEntries(
          levels.map((level) => [level, { style: { backgroundColor: `background-basic-color-${level}` } }]),
        ),
      },
    },
  },
};

export const Divider: ComponentSource = {
  appearances: {
    default: { style: { height: 8, backgroundColor: "background-basic-color-3" } },
    tiny: { style: { height: 1, backgroundColor: "background-basic-color-4" } },
  },
};

/**
 * The groups are independent and may be left out of a key: `default.tiny` is round, while
 * `default.rounded.tiny` has coefficient 0.3. With the omitted choices counted, (2 + 1) × (3 + 1)
 * gives 12 styles.
 */
export const Avatar: ComponentSource = {
  parameters: { roundCoefficient: "number", width: "number", height: "number" },
  variantGroups: {
    shape: { default: "round", values: ["round", "rounded"] },
    size: { default: "medium", values: ["tiny", "medium", "large"] },
  },
  appearances: {
    default: {
      variants: {
        shape: { round: { style: { roundCoefficient: 0.5 } }, rounded: { style: { roundCoefficient: 0.3 } } },
        size: {
          tiny: { style: square(strict["size-tiny"]) },
          medium: { style: square(strict["size-medium"]) },
          large: { style: square(strict["size-large"]) },
        },
      },
    },
  },
};

const rowTexts = {
  ...part("title", typography("paragraph-1"), { color: "text-basic-color" }),
  ...part("description", typography("paragraph-2"), { color: "text-hint-color", marginTop: 2 }),
  ...part("icon", square(24), { tintColor: "color-basic-default" }),
};
/**
 * The two states touch different parameters, so a row that is both disabled and active has the
 * disabled text colours on the active background.
 */
const rowStates = {
  disabled: {
    titleColor: "text-disabled-color",
    descriptionColor: "text-disabled-color",
    iconTintColor: "text-disabled-color",
  },
  active: { backgroundColor: "background-basic-color-3" },
};
const row = {
  minHeight: 52,
  paddingHorizontal: 16,
  paddingVertical: 8,
  backgroundColor: "transparent",
  ...rowTexts,
};

/**
 * `active` has the higher priority and is applied after `disabled`. Overriding `active` in an
 * appearance replaces its whole object, while `disabled` is kept by the spread. `searchBar` needs
 * its own active colour because it already rests on `background-basic-color-3`. `noPadding` stays
 * transparent and shows the active state by its title colour, which also wins over the disabled
 * title colour.
 */
export const ListItem: ComponentSource = {
  states: { disabled: { priority: 1, scope: "all" }, active: { priority: 2, scope: "all" } },
  appearances: {
    default: { style: row, states: rowStates },
    large: { style: { ...row, minHeight: 64, paddingVertical: 12 }, states: rowStates },
    searchBar: {
      style: {
        ...row,
        minHeight: 44,
        paddingHorizontal: 12,
        paddingVertical: 6,
        borderRadius: strict["primary-border-radius"],
        backgroundColor: "background-basic-color-3",
        ...part("title", typography("paragraph-2"), { color: "text-hint-color" }),
        ...part("icon", square(20), { tintColor: "text-hint-color" }),
      },
      states: { ...rowStates, active: { backgroundColor: "background-basic-color-4" } },
    },
    noPadding: {
      style: { ...row, minHeight: 44, paddingHorizontal: 0, paddingVertical: 0 },
      states: { ...rowStates, active: { backgroundColor: "transparent", titleColor: "text-hint-color" } },
    },
  },
};

const card = {
  borderRadius: 12,
  borderWidth: strict["border-width"],
  borderColor: "background-basic-color-4",
  backgroundColor: "background-basic-color-1",
  headerPaddingHorizontal: 16,
  headerPaddingVertical: 12,
  bodyPaddingHorizontal: 16,
  bodyPaddingVertical: 16,
  footerPaddingHorizontal: 16,
  footerPaddingVertical: 12,
};
const cardStates = { active: { backgroundColor: "background-basic-color-3" } };
const outlined = (borderColor: string) => ({ style: { borderColor } });
/**
 * Each status sets the border colour over that of `card`, even for a plain `default` key, which
 * takes `basic`. A new outline colour therefore belongs here.
 */
const cardStatuses = {
  basic: outlined("background-basic-color-4"),
  primary: outlined("color-primary-default"),
  success: outlined("color-success-default"),
  info: outlined("color-info-default"),
  warning: outlined("color-warning-default"),
  danger: outlined("color-danger-default"),
};

/**
 * The status values are taken from the keys of `cardStatuses`, so a status added there is offered
 * at once. `packageOrder` replaces `basic` and `info` but keeps the same set of keys. An active
 * `packageOrder.info` card keeps its cart border, while its background gives way to
 * `background-basic-color-3`, since states come last. No appearance changes anything for
 * `disabled`.
 */
export const Card: ComponentSource = {
  variantGroups: { status: { default: "basic", values: Object.keys(cardStatuses) } },
  states: { disabled: { priority: 1, scope: "all" }, active: { priority: 2, scope: "all" } },
  appearances: {
    default: { style: card, states: cardStates, variants: { status: cardStatuses } },
    recentSearch: {
      style: {
        ...card,
        borderRadius: strict["primary-border-radius"],
        bodyPaddingHorizontal: 12,
        bodyPaddingVertical: 10,
      },
      states: cardStates,
      variants: { status: cardStatuses },
    },
    packageOrder: {
      style: card,
      states: cardStates,
      variants: {
        status: {
          ...cardStatuses,
          basic: { style: { borderColor: "background-basic-color-5" } },
          info: {
            style: {
              borderColor: "color-cart-selected-border",
              backgroundColor: "color-cart-selected-background",
            },
          },
        },
      },
    },
  },
};

export const Popover: ComponentSource = {
  appearances: {
    default: {
      style: {
        borderRadius: 12,
        borderWidth: strict["border-width"],
        borderColor: "background-basic-color-4",
        backgroundColor: "background-basic-color-1",
      },
    },
  },
};

/**
 * The colours are swapped: the text token fills the bubble and the background token colours the
 * text and icon, so the contrast with the page follows the theme.
 */
const bubble = {
  borderRadius: strict["primary-border-radius"],
  borderWidth: 0,
  backgroundColor: "text-basic-color",
  paddingHorizontal: 12,
  paddingVertical: 8,
  maxWidth: 240,
  ...part("text", typography("caption-1"), { color: "background-basic-color-1" }),
  ...part("icon", square(16), { tintColor: "background-basic-color-1" }),
};

/**
 * `large` passes no colours to `part`, so the text and icon keep those of `bubble` while font and
 * size are replaced.
 */
export const Tooltip: ComponentSource = {
  appearances: {
    default: { style: bubble },
    large: {
      style: {
        ...bubble,
        paddingHorizontal: 16,
        paddingVertical: 12,
        maxWidth: 300,
        ...part("text", typography("paragraph-2")),
        ...part("icon", square(20)),
      },
    },
  },
};
