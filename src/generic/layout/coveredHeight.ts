import { createContext, useContext } from "react";
import { useIsKeyboardVisible } from "src/core";
import { system } from "src/platform/system";

/** Whether what stands here is held above the keyboard by something around it. */
export const AboveKeyboardContext = createContext(false);

/** On iOS the keyboard lies over the window; elsewhere the window shrinks above it. */
export function useCoveredHeight(): number {
  const { keyboardHeight } = useIsKeyboardVisible();
  const isAbove = useContext(AboveKeyboardContext);
  return system.isIOS && !isAbove ? keyboardHeight : 0;
}
