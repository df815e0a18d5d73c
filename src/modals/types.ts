import type { ModalRoute } from "src/navigation/constants";

export interface ModalRecord {
  /** Whether it has been shown since the app was started. */
  wasOpened?: boolean;
  isVisible?: boolean;
}

export type ModalsState = Readonly<Partial<Record<ModalRoute, ModalRecord>>>;
