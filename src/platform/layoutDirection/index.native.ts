import { I18nManager } from "react-native";
import type { LayoutDirection } from "./types.ts";

export type * from "./types.ts";

export const layoutDirection: LayoutDirection = {
  isRTL: I18nManager.isRTL,
  allowRTL: (allowed) => I18nManager.allowRTL(allowed),
  forceRTL: (forced) => I18nManager.forceRTL(forced),
};
