import { createResourceReducer } from "src/api";
import { Resource } from "src/core";
import type { UserPreferences } from "./types";

export const { reducer: userPreferencesReducer, actions: UserPreferencesActions } =
  createResourceReducer<UserPreferences>(Resource.USER_PREFERENCES);
