import { keepLightColours } from "../keepLightColours";
import { controls } from "./controls";
import { avatars, features, tags } from "./features";
import { darkPalette, lightPalette } from "./palette";
import { statuses, transparencies } from "./statuses";
import { fonts, surfaces } from "./surfaces";

/**
 * A theme maps token names to colours and fonts. "$name" stands for another token of the same theme, so a
 * theme that replaces a palette entry recolours everything that refers to it.
 */
export const lightTheme = Object.freeze({
  ...lightPalette,
  ...statuses,
  ...transparencies,
  ...surfaces,
  ...fonts,
  ...controls,
  ...features,
  ...tags,
  ...avatars,
});

const tagsOfLightMode = [
  "color-active-tag-background",
  "color-active-tag-text",
  "color-featured-tag-background",
  "color-featured-tag-text",
  "color-rejected-tag-background",
  "color-rejected-tag-text",
  "color-bump-up-tag-background",
  "color-bump-up-tag-text",
] as const;

export const darkTheme = Object.freeze({
  ...lightTheme,
  ...darkPalette,
  ...keepLightColours(lightTheme, tagsOfLightMode),
});
