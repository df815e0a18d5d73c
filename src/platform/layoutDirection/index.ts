import { I18nManager } from "react-native";
import { ALLOWED_KEY, FORCED_KEY, isRTL, turnPage } from "./storedDirection.ts";
import type { LayoutDirection } from "./types.ts";

export type * from "./types.ts";

turnPage();
// Libraries that lay out by direction ask the toolkit, whose browser build always says left to right.
Object.assign(I18nManager, { isRTL, getConstants: () => ({ isRTL, doLeftAndRightSwapInRTL: false }) });

export const layoutDirection: LayoutDirection = {
  isRTL,
  allowRTL: (allowed) => localStorage.setItem(ALLOWED_KEY, String(allowed)),
  forceRTL: (forced) => localStorage.setItem(FORCED_KEY, String(forced)),
};
