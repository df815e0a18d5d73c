import { createContext, useContext } from "react";
import { useIsKeyboardVisible } from "src/core";

/** Whether what stands here is held above the keyboard by something around it. */
export const AboveKeyboardContext = createContext(false);

/** How much the keyboard covers of what ends where the window ends. */
export function useCoveredHeight(): number {
  const { keyboardHeight } = useIsKeyboardVisible();
  const isAbove = useContext(AboveKeyboardContext);
  return isAbove ? 0 : keyboardHeight;
}
