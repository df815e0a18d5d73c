import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const { reducer: userSettingsReducer } = createResourceReducer(Resource.USER_SETTINGS);
