import { type ReactNode, useLayoutEffect } from "react";
import { Modal } from "react-native";
import { changeScene } from "../primitives/touch";

export const PortalHost = ({ children }: { children: ReactNode }) => children;

export interface PortalProps {
  children?: ReactNode;
  onDismiss?: () => void;
}

export function Portal({ children, onDismiss }: PortalProps) {
  useLayoutEffect(() => {
    changeScene();
    return changeScene;
  }, []);
  return (
    <Modal
      transparent
      visible
      animationType="none"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onDismiss}
    >
      {children}
    </Modal>
  );
}
