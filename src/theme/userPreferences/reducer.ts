import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const { reducer: userPreferencesReducer, actions: UserPreferencesActions } = createResourceReducer(
  Resource.USER_PREFERENCES,
);
