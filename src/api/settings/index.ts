export { AppSettingsContext, AppSettingsProvider } from "./AppSettingsProvider";
export { getAuthRedirectURL } from "./authRedirectURL";
export { defaultSettings } from "./defaultSettings";
export * from "./hooks";
export { isAllowedHost } from "./isAllowedHost";
export type * from "./types";
