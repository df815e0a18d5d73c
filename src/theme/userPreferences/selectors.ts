import { createResourceSelector } from "src/api";
import { Resource } from "src/core";
import type { UserPreferences } from "./types";

const defaultUserPreferences: UserPreferences = Object.freeze({ fontSizeModifier: 0 });

export const selectUserPreferences = createResourceSelector(
  Resource.USER_PREFERENCES,
  defaultUserPreferences,
);

export const selectFontSizeModifier = (state: object): number =>
  selectUserPreferences(state).fontSizeModifier || 0;
