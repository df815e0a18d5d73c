import { I18nManager } from "react-native";
import { keepText } from "../browser/keepText.ts";
import type { LayoutDirection } from "./types.ts";

export type * from "./types.ts";

const ALLOWED_KEY = "device/allowRTL";
const FORCED_KEY = "device/forceRTL";

function readFlag(key: string): boolean {
  return typeof localStorage !== "undefined" && localStorage.getItem(key) === "true";
}

const isRTL = readFlag(ALLOWED_KEY) && readFlag(FORCED_KEY);

if (typeof document !== "undefined") {
  document.documentElement.dir = isRTL ? "rtl" : "ltr";
}
// Libraries that lay out by direction ask the toolkit, whose browser build always says left to right.
Object.assign(I18nManager, { isRTL, getConstants: () => ({ isRTL, doLeftAndRightSwapInRTL: false }) });

export const layoutDirection: LayoutDirection = {
  isRTL,
  ofPages: isRTL ? "rtl" : "ltr",
  allowRTL: (allowed) => keepText(ALLOWED_KEY, String(allowed)),
  forceRTL: (forced) => keepText(FORCED_KEY, String(forced)),
};
