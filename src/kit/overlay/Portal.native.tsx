import type { ReactNode } from "react";
import { Modal } from "react-native";

export const PortalHost = ({ children }: { children: ReactNode }) => children;

export interface PortalProps {
  children?: ReactNode;
  onDismiss?: () => void;
}

export function Portal({ children, onDismiss }: PortalProps) {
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
