import { createContext, type ReactNode, useContext, useState } from "react";

/** Whether the surrounding screen may scroll. */
export const ScrollContext = createContext(true);
export const ScrollCallbackContext = createContext<(isEnabled: boolean) => void>(() => {});

/** Lets a child hold the screen still, as while a photo is dragged. */
export function ScrollProvider({ children }: { children?: ReactNode }) {
  const [isEnabled, setEnabled] = useState(true);
  return (
    <ScrollContext value={isEnabled}>
      <ScrollCallbackContext value={setEnabled}>{children}</ScrollCallbackContext>
    </ScrollContext>
  );
}

export const useIsScrollEnabled = (): boolean => useContext(ScrollContext);
export const useEnableScroll = (): ((isEnabled: boolean) => void) => useContext(ScrollCallbackContext);
