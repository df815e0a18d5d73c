export { setFontSizeModifier } from "./actions";
export { useAdjustedSize, useAdjustedWidth, useIsNarrow } from "./hooks";
export { userPreferencesReducer } from "./reducer";
export { userPreferencesSaga } from "./sagas";
export { selectFontSizeModifier, selectUserPreferences } from "./selectors";
