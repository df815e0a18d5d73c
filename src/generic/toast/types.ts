export interface ToastProps {
  /** Dispatched to the store when an actionable toast is pressed. */
  action?: { readonly type: string };
  /** Shown as a button where there is an `onActionPress` too. */
  buttonActionText?: string;
  onActionPress?: () => void;
  /** Makes the whole toast pressable. */
  onPress?: () => void;
}

export type ToastType = "error" | "warning" | "info" | "success" | "fullWidth" | "actionableToast";

export interface ToastRecord {
  /** Others, such as one that a server chose, look like "info". */
  type: ToastType | (string & {});
  text1?: string;
  text2?: string;
  props?: ToastProps;
  /** Milliseconds. */
  visibilityTime?: number;
  /** False keeps the toast until it is hidden. */
  autoHide?: boolean;
}
