import type { StyleParameters } from "src/kit/types";
import type { ComponentSource, Layer } from "../expand";
import { strict } from "../strict";
import { part, square, typography } from "../typography";

const chipLook = (name: string, selected: string, text = "text-basic-color"): Layer => ({
  style: {
    backgroundColor: `color-${name}-chip-background`,
    borderColor: `color-${name}-chip-border`,
    textColor: text,
    iconTintColor: text,
  },
  states: {
    active: { backgroundColor: "background-basic-color-4" },
    selected: {
      backgroundColor: `color-${selected}-chip-background-active`,
      borderColor: `color-${selected}-chip-border-active`,
    },
  },
});

export const Chip: ComponentSource = {
  variantGroups: {
    size: { default: "medium", values: ["small", "medium"] },
    status: { default: "basic", values: ["basic", "primary", "info"] },
  },
  states: {
    active: { priority: 1, scope: "all" },
    selected: { priority: 2, scope: "all" },
    disabled: { priority: 3, scope: "all" },
  },
  appearances: {
    default: {
      style: { borderWidth: strict["border-width"], borderRadius: strict["tag-border-radius"] },
      states: {
        disabled: {
          backgroundColor: "color-basic-disabled",
          borderColor: "color-basic-disabled",
          textColor: "text-disabled-color",
          iconTintColor: "text-disabled-color",
        },
      },
      variants: {
        size: {
          small: {
            style: {
              minHeight: strict["size-small"],
              paddingHorizontal: 12,
              ...part("text", typography("paragraph-2")),
              ...part("icon", square(16)),
            },
          },
          medium: {
            style: {
              minHeight: strict["size-medium"],
              paddingHorizontal: 16,
              ...part("text", typography("paragraph-2")),
              ...part("icon", square(20)),
            },
          },
        },
        status: {
          basic: chipLook("basic", "basic"),
          primary: chipLook("primary", "primary"),
          info: chipLook("info", "primary", "color-info-chip-text"),
        },
      },
    },
  },
};

export const Spinner: ComponentSource = {
  variantGroups: {
    size: { default: "medium", values: ["small", "medium", "large"] },
    status: { default: "primary", values: ["basic", "primary", "info", "control"] },
  },
  appearances: {
    default: {
      variants: {
        size: {
          small: { style: { size: 20 } },
          medium: { style: { size: 32 } },
          large: { style: { size: 48 } },
        },
        status: {
          basic: { style: { color: "text-hint-color" } },
          primary: { style: { color: "color-primary-default" } },
          info: { style: { color: "color-info-default" } },
          control: { style: { color: "white" } },
        },
      },
    },
  },
};

const fieldSize = (size: "medium" | "large", paddingHorizontal: number, text: StyleParameters): Layer => ({
  style: {
    minHeight: strict[`size-${size}`],
    paddingHorizontal,
    multilinePaddingVertical: strict[`input-padding-vertical-${size}`],
    ...part("text", text),
  },
});

const field: ComponentSource = {
  variantGroups: {
    size: { default: "medium", values: ["medium", "large"] },
    status: { default: "basic", values: ["basic", "primary", "danger"] },
  },
  states: { focused: { priority: 1, scope: "all" }, disabled: { priority: 2, scope: "all" } },
  appearances: {
    default: {
      style: {
        borderRadius: strict["primary-border-radius"],
        borderWidth: strict["border-width"],
        backgroundColor: "color-basic-input-background",
        textColor: "text-basic-color",
        placeholderColor: "color-input-placeholder",
        ...part("label", typography("subtitle-2"), { color: "color-input-label" }),
        ...part("caption", typography("caption-1"), { color: "color-basic-input-caption" }),
        ...part(
          "icon",
          { width: strict["input-icon-width"], height: strict["input-icon-height"] },
          { tintColor: "text-hint-color" },
        ),
      },
      states: {
        disabled: {
          backgroundColor: "color-basic-disabled",
          borderColor: "color-basic-disabled",
          textColor: "text-disabled-color",
          placeholderColor: "text-disabled-color",
          iconTintColor: "text-disabled-color",
        },
      },
      variants: {
        size: {
          medium: fieldSize("medium", 12, typography("paragraph-2")),
          large: fieldSize("large", 14, typography("paragraph-1")),
        },
        status: {
          basic: {
            style: { borderColor: "color-basic-input-border" },
            states: { focused: { borderColor: "color-input-focus-border" } },
          },
          primary: {
            style: { borderColor: "color-primary-default" },
            states: { focused: { borderColor: "color-primary-input-border-focus" } },
          },
          danger: {
            style: { borderColor: "color-danger-default", captionColor: "text-danger-focus-color" },
            states: { focused: { borderColor: "color-danger-input-border-focus" } },
          },
        },
      },
    },
  },
};

export const Input = field;
export const Select = field;

export const SelectItem: ComponentSource = {
  states: {
    selected: { priority: 1, scope: "all" },
    active: { priority: 2, scope: "all" },
    disabled: { priority: 3, scope: "all" },
  },
  appearances: {
    default: {
      style: {
        minHeight: strict["size-large"],
        paddingHorizontal: 16,
        paddingVertical: 12,
        backgroundColor: "transparent",
        ...part("text", typography("paragraph-1"), { color: "text-basic-color" }),
        ...part("icon", square(20), { tintColor: "color-basic-default" }),
      },
      states: {
        selected: { backgroundColor: "color-select-option-background-selected" },
        active: { backgroundColor: "color-select-option-background-active" },
        disabled: { textColor: "text-disabled-color", iconTintColor: "text-disabled-color" },
      },
    },
  },
};

const choiceText = part("text", typography("paragraph-1"), { color: "text-basic-color" });
const choiceStates = {
  checked: { priority: 1, scope: "all" },
  disabled: { priority: 2, scope: "all" },
} as const;

/** A checked control takes the colour of its status on the part that marks it. */
const choiceStatus = (markedPart: string, colour: string, empty: string, tick: string): Layer => ({
  style: { borderColor: empty, iconTintColor: tick },
  states: { checked: { borderColor: colour, [markedPart]: colour } },
});
const choiceStatuses = (markedPart: string) => ({
  basic: choiceStatus(markedPart, "color-basic-default", "text-disabled-color", "background-basic-color-1"),
  primary: choiceStatus(markedPart, "color-primary-default", "text-disabled-color", "white"),
  danger: choiceStatus(markedPart, "color-danger-default", "color-danger-default", "white"),
});

export const CheckBox: ComponentSource = {
  variantGroups: {
    size: { default: "medium", values: ["medium", "large"] },
    status: { default: "basic", values: ["basic", "primary", "danger"] },
  },
  states: choiceStates,
  appearances: {
    default: {
      style: {
        borderRadius: strict["secondary-border-radius"],
        borderWidth: 1.5,
        backgroundColor: "transparent",
        ...choiceText,
      },
      states: {
        disabled: {
          borderColor: "color-basic-disabled",
          backgroundColor: "color-basic-disabled",
          textColor: "text-disabled-color",
          iconTintColor: "text-disabled-color",
        },
      },
      variants: {
        size: {
          medium: { style: { ...square(20), ...part("icon", square(16)) } },
          large: { style: { ...square(24), ...part("icon", square(20)) } },
        },
        status: choiceStatuses("backgroundColor"),
      },
    },
  },
};

export const Radio: ComponentSource = {
  variantGroups: { status: { default: "basic", values: ["basic", "primary", "danger"] } },
  states: choiceStates,
  appearances: {
    default: {
      style: {
        ...square(24),
        borderRadius: 12,
        borderWidth: 2,
        backgroundColor: "transparent",
        ...part("dot", square(12), { borderRadius: 6 }),
        ...choiceText,
      },
      states: {
        disabled: {
          borderColor: "color-basic-disabled",
          dotBackgroundColor: "text-disabled-color",
          textColor: "text-disabled-color",
        },
      },
      variants: { status: choiceStatuses("dotBackgroundColor") },
    },
  },
};

export const RadioGroup: ComponentSource = { appearances: { default: { style: { gap: 20 } } } };

export const Toggle: ComponentSource = {
  variantGroups: { size: { default: "medium", values: ["medium"] } },
  states: {
    checked: { priority: 1, scope: "all" },
    active: { priority: 2, scope: "all" },
    focused: { priority: 3, scope: "all" },
    disabled: { priority: 4, scope: "all" },
  },
  appearances: {
    default: {
      style: {
        width: 48,
        height: 28,
        padding: 3,
        borderRadius: 14,
        backgroundColor: "text-disabled-color",
        ...part("thumb", square(22), { borderRadius: 11, backgroundColor: "white" }),
        ...choiceText,
      },
      states: {
        checked: { backgroundColor: "color-toggle-background-checked" },
        disabled: { trackOpacity: 0.4, textColor: "text-disabled-color" },
      },
    },
  },
};

export const Calendar: ComponentSource = {
  states: {
    today: { priority: 1, scope: "all" },
    disabled: { priority: 2, scope: "all" },
    selected: { priority: 3, scope: "all" },
  },
  appearances: {
    default: {
      style: {
        padding: 8,
        backgroundColor: "background-basic-color-1",
        ...part("title", typography("subtitle-1"), { color: "text-basic-color" }),
        ...part("icon", square(24), { tintColor: "text-basic-color" }),
        ...part("weekday", typography("caption-1"), { color: "text-hint-color", paddingVertical: 8 }),
        ...part("day", square(40), { borderRadius: strict["primary-border-radius"], marginVertical: 2 }),
        ...part("text", typography("paragraph-1"), { color: "text-basic-color" }),
        ...part("band", { height: 40, backgroundColor: "calendar-selected-range-day" }),
      },
      states: {
        today: { textFontFamily: strict["text-font-family-medium"], textColor: "text-primary-basic-color" },
        disabled: { textColor: "text-disabled-color" },
        selected: { dayBackgroundColor: "calendar-selected-day", textColor: "white" },
      },
    },
  },
};
