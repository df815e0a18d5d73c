export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: "default" | "cancel" | "destructive";
  /** Enter presses it at once. For the choice that destroys nothing, where that is not the cancel button. */
  isPreferred?: boolean;
}

interface AlertOptions {
  /** False leaves the alert to its buttons alone. Otherwise Back answers as the one that cancels. */
  cancelable?: boolean;
  onDismiss?: () => void;
}

export interface ActionSheetOptions {
  title?: string;
  message?: string;
  options: readonly string[];
  cancelButtonIndex?: number;
  destructiveButtonIndex?: number;
}

export interface Alerts {
  /** One "OK" button when none is given. */
  alert(title: string, message?: string, buttons?: readonly AlertButton[], options?: AlertOptions): void;
  /** Calls back with the index of the pressed option, the cancel index when dismissed. */
  showActionSheet(options: ActionSheetOptions, onSelect: (index: number | undefined) => void): void;
}
