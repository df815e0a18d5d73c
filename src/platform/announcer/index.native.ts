import { AccessibilityInfo } from "react-native";
import type { Announcer } from "./types.ts";

export type * from "./types.ts";

export const announcer: Announcer = {
  announce: (text, { isOutcome } = { isOutcome: false }) =>
    AccessibilityInfo.announceForAccessibilityWithOptions(text, {
      queue: true,
      priority: isOutcome ? "high" : "default",
    }),
};
