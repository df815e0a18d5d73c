import { createContext, type ReactNode, useCallback, useContext, useEffect, useState } from "react";
import { createPortal } from "react-dom";
import { StyleSheet, View } from "react-native";
import { backButton } from "src/platform/backButton";
import useLatestCallback from "use-latest-callback";
import { FocusArea } from "./FocusArea";

const HostContext = createContext<Element | null>(null);

/** The place above the app in which its overlays stand. */
export function PortalHost({ children }: { children: ReactNode }) {
  const [host, setHost] = useState<Element | null>(null);
  const keepHost = useCallback((element: View | null) => {
    const node: unknown = element;
    setHost(node instanceof Element ? node : null);
  }, []);
  return (
    <HostContext.Provider value={host}>
      {children}
      <View ref={keepHost} style={styles.host} />
    </HostContext.Provider>
  );
}

export interface PortalProps {
  children?: ReactNode;
  /** Escape or the back button. */
  onDismiss?: () => void;
}

/** Draws its children above the app, and keeps the keyboard's focus among them. */
export function Portal({ children, onDismiss }: PortalProps) {
  const host = useContext(HostContext);
  // Subscribed once, so that the overlay on top stays the first to be asked.
  const dismiss = useLatestCallback(() => {
    onDismiss?.();
    return true;
  });
  useEffect(() => backButton.onOverlayPress(dismiss), [dismiss]);
  return host && createPortal(<FocusArea>{children}</FocusArea>, host);
}

const styles = StyleSheet.create({
  // An empty box over the page would keep checkers from judging the contrast of what lies beneath it.
  host: { display: "contents" },
});
