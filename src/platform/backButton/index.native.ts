import { BackHandler } from "react-native";
import type { BackButton } from "./types.ts";

export type * from "./types.ts";

let lastListeners: { ask: () => boolean }[] = [];

// The toolkit asks the listener that was added first last.
BackHandler.addEventListener("hardwareBackPress", () =>
  [...lastListeners].reverse().some(({ ask }) => ask()),
);

export const backButton: BackButton = {
  onPress(listener) {
    const subscription = BackHandler.addEventListener("hardwareBackPress", listener);
    return () => subscription.remove();
  },
  onUnhandledPress(ask) {
    const entry = { ask };
    lastListeners = [...lastListeners, entry];
    return () => {
      lastListeners = lastListeners.filter((other) => other !== entry);
    };
  },
};
