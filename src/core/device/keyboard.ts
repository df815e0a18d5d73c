import { useEffect, useSyncExternalStore } from "react";
import { keyboard } from "src/platform/keyboard";

interface KeyboardState {
  isKeyboardVisible: boolean;
  keyboardHeight: number;
}

function followKeyboard(onChange: () => void): () => void {
  const stopFollowing = [keyboard.onShow(onChange), keyboard.onHide(onChange)];
  return () => {
    for (const stop of stopFollowing) {
      stop();
    }
  };
}

/** Also tells of a keyboard that has been open since before the screen that asks. */
export function useIsKeyboardVisible(): KeyboardState {
  const keyboardHeight = useSyncExternalStore(followKeyboard, keyboard.getHeight);
  return { isKeyboardVisible: keyboardHeight > 0, keyboardHeight };
}

/** Closing the keyboard also takes the focus from the input. */
export function useKeyboardHideHandler(): void {
  useEffect(() => keyboard.onHide(() => keyboard.dismiss()), []);
}
