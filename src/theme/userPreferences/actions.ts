import { UserPreferencesActions } from "./reducer";
import type { UserPreferences } from "./types";

export type AppendPreferencesAction = { type: string; data?: UserPreferences };

export const setFontSizeModifier = (fontSizeModifier: number): AppendPreferencesAction => ({
  type: UserPreferencesActions.APPEND,
  data: { fontSizeModifier },
});
