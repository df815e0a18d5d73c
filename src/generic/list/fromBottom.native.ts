import type { ViewStyle } from "react-native";
import { system } from "src/platform/system";

/** Beside a text field, Android 13 is reported to freeze over a list that is turned upside down alone. */
const turned: ViewStyle = { transform: [system.isAndroid ? { scale: -1 } : { scaleY: -1 }] };

/** Phones turn the list around, and each of its parts back. */
export const fromBottom: { scroller: ViewStyle; content?: ViewStyle; part?: ViewStyle } = {
  scroller: turned,
  part: turned,
};

export const inPageOrder = <Part>(parts: readonly Part[]): Part[] => [...parts];
