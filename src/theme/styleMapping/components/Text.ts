import type { ComponentSource, Layer } from "../expand";
import { strict } from "../strict";
import { typography } from "../typography";

const categories = {
  h1: { style: { ...typography("heading-1"), letterSpacing: strict["text-heading-1-letter-spacing"] } },
  h2: { style: typography("heading-2") },
  h3: { style: typography("heading-3") },
  h4: { style: typography("heading-4") },
  h5: { style: typography("heading-5") },
  h6: { style: typography("heading-6") },
  s1: { style: typography("subtitle-1") },
  s2: { style: typography("subtitle-2") },
  p1: { style: typography("paragraph-1") },
  p2: { style: typography("paragraph-2") },
  c1: { style: typography("caption-1") },
  c2: { style: typography("caption-2") },
  label: { style: { ...typography("label"), letterSpacing: strict["text-label-letter-spacing"] } },
} satisfies Record<string, Layer>;

const coloured = (color: string): Layer => ({ style: { color } });

/** Steps of the palette where the plain text token would be too pale to read on some background. */
const statuses = {
  basic: coloured("text-basic-color"),
  primary: coloured("red_06"),
  success: coloured("green_06"),
  info: coloured("blue_06"),
  warning: coloured("text-warning-strong-color"),
  danger: coloured("text-danger-focus-color"),
  control: coloured("text-control-color"),
  "info-primary": coloured("red_06"),
  "primary-basic": coloured("text-primary-basic-color"),
  "info-basic": coloured("text-info-basic-color"),
};

export const Text: ComponentSource = {
  variantGroups: {
    category: { default: "p1", values: Object.keys(categories) },
    status: { default: "basic", values: Object.keys(statuses) },
  },
  appearances: {
    default: { variants: { category: categories, status: statuses } },
    hint: { style: { color: "text-hint-color" }, variants: { category: categories } },
    alternative: { style: { color: "text-alternate-color" }, variants: { category: categories } },
    disabled: { style: { color: "text-disabled-color" }, variants: { category: categories } },
  },
};
