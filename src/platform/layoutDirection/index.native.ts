import { I18nManager, Platform } from "react-native";
import type { LayoutDirection } from "./types.ts";

export type * from "./types.ts";

/** Before iOS 17, the system counts pages that go from right to left from the wrong end. */
const miscountsPages = Platform.OS === "ios" && Number.parseInt(Platform.Version, 10) < 17;

export const layoutDirection: LayoutDirection = {
  isRTL: I18nManager.isRTL,
  ofPages: I18nManager.isRTL && !miscountsPages ? "rtl" : "ltr",
  allowRTL: (allowed) => I18nManager.allowRTL(allowed),
  forceRTL: (forced) => I18nManager.forceRTL(forced),
};
