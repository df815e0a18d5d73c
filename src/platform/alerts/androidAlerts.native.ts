import { Alert, type TurboModule, TurboModuleRegistry } from "react-native";
import { layoutDirection } from "../layoutDirection";
import type { Alerts } from "./types.ts";

/** Android's list dialog. The toolkit has it, but opens it for alerts only. */
interface ListDialogs extends TurboModule {
  getConstants(): { buttonClicked: string };
  showAlert(
    config: { title?: string; items: string[]; cancelable: boolean },
    onError: (error: string) => void,
    onAction: (action: string, pressed?: number) => void,
  ): void;
}

type End = (answer?: () => void) => void;

interface Dialog {
  text: string;
  open: (end: End) => void;
  /** Missing where only the dialog's buttons may answer. */
  dismiss?: () => void;
}

/** The open dialog, and behind it those that wait for its answer: Android closes one as soon as the next one opens. */
const dialogs: Dialog[] = [];
let endOpenDialog: End | undefined;

/** To be called on return as well, as Android drops a dialog that is made in the background. */
export function openFirst(): void {
  const end: End = (answer) => {
    // A dialog that is opened again dismisses the one that stood there before, which is no answer.
    if (end === endOpenDialog) {
      dialogs.shift();
      openFirst();
      answer?.();
    }
  };
  endOpenDialog = end;
  dialogs[0]?.open(end);
}

function openInTurn(dialog: Dialog): void {
  // Two quick taps ask the same twice, as the first dialog does not cover the button at once. The later one counts.
  const twin = dialogs.findIndex(({ text, dismiss }) => dismiss && text === dialog.text);
  const [replaced] = dialogs.splice(twin === -1 ? dialogs.length : twin, 1, dialog);
  if (dialogs[0] === dialog) {
    openFirst();
  }
  replaced?.dismiss?.();
}

export const androidAlerts: Alerts = {
  alert(title, message, buttons = [{ text: layoutDirection.isRTL ? "حسنًا" : "OK" }], options = {}) {
    const cancel = buttons.find(({ style }) => style === "cancel");
    // The Back button answers as the one that cancels, and so does a touch beside the alert.
    const { cancelable = cancel !== undefined, onDismiss = cancel?.onPress } = options;
    const needsAnswer = !cancelable && buttons.some(({ onPress }) => onPress);
    const dismiss = needsAnswer ? undefined : () => onDismiss?.();
    const open = (end: End) =>
      Alert.alert(
        title,
        message,
        buttons.map((button) => ({ ...button, onPress: () => end(button.onPress) })),
        { cancelable, onDismiss: () => end(dismiss) },
      );
    openInTurn({ text: `${title}\n${message}`, open, dismiss });
  },
  showActionSheet({ title, options, cancelButtonIndex }, onSelect) {
    const lists = TurboModuleRegistry.getEnforcing<ListDialogs>("DialogManagerAndroid");
    const dismiss = () => onSelect(cancelButtonIndex);
    const open = (end: End) =>
      lists.showAlert(
        { title, items: [...options], cancelable: true },
        () => end(dismiss),
        (action, pressed) =>
          end(action === lists.getConstants().buttonClicked ? () => onSelect(pressed) : dismiss),
      );
    openInTurn({ text: options.join("\n"), open, dismiss });
  },
};
