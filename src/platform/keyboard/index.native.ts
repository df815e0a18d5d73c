import { Keyboard, Platform, TextInput } from "react-native";
import { AvoidSoftInput } from "react-native-avoid-softinput";
import type { KeyboardService } from "./types.ts";

export type * from "./types.ts";

// Android tells only afterwards; on iOS content moves along with the keyboard.
const events =
  Platform.OS === "ios"
    ? ({ show: "keyboardWillShow", hide: "keyboardWillHide" } as const)
    : ({ show: "keyboardDidShow", hide: "keyboardDidHide" } as const);

// The toolkit's own metrics are empty until the keyboard has arrived, which on iOS is long after `onShow`.
let keyboardTop: number | null = Keyboard.metrics()?.screenY ?? null;
Keyboard.addListener(events.show, ({ endCoordinates }) => {
  keyboardTop = endCoordinates.screenY;
});
Keyboard.addListener(events.hide, () => {
  keyboardTop = null;
});

export const keyboard: KeyboardService = {
  onShow(listener) {
    const subscription = Keyboard.addListener(events.show, ({ endCoordinates }) =>
      listener({ height: endCoordinates.height }),
    );
    return () => subscription.remove();
  },
  onHide(listener) {
    const subscription = Keyboard.addListener(events.hide, listener);
    return () => subscription.remove();
  },
  dismiss: () => Keyboard.dismiss(),
  measureFocusedInput: () =>
    new Promise((resolve) => {
      const input = TextInput.State.currentlyFocusedInput();
      if (!input) {
        resolve(null);
        return;
      }
      input.measureInWindow((_x, top, _width, height) => resolve({ top, bottom: top + height, keyboardTop }));
    }),
  typingStopsScrolling: false,
  setSoftInputMode(mode) {
    if (Platform.OS === "android") {
      mode === "adjustPan" ? AvoidSoftInput.setAdjustPan() : AvoidSoftInput.setAdjustResize();
    }
  },
};
