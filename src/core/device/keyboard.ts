import { useEffect, useState } from "react";
import { keyboard } from "src/platform/keyboard";

interface KeyboardState {
  isKeyboardVisible: boolean;
  keyboardHeight: number;
}

const HIDDEN: KeyboardState = { isKeyboardVisible: false, keyboardHeight: 0 };

export function useIsKeyboardVisible(): KeyboardState {
  const [state, setState] = useState(HIDDEN);
  useEffect(() => {
    const stopFollowing = [
      keyboard.onShow(({ height }) => setState({ isKeyboardVisible: true, keyboardHeight: height })),
      keyboard.onHide(() => setState(HIDDEN)),
    ];
    return () => {
      for (const stop of stopFollowing) {
        stop();
      }
    };
  }, []);
  return state;
}

/** Closing the keyboard also takes the focus from the input. */
export function useKeyboardHideHandler(): void {
  useEffect(() => keyboard.onHide(() => keyboard.dismiss()), []);
}
