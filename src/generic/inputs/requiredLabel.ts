import type { Translator } from "src/core";

export const requiredLabel = (i18n: Translator, label: string, isRequired: boolean): string =>
  isRequired ? i18n._("{label} *", { label }) : label;
