import { Alert, type TurboModule, TurboModuleRegistry } from "react-native";
import { appLifecycle } from "../appLifecycle";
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

/** The open dialog, and behind it those that wait for its answer: Android closes one as soon as the next one opens. */
const dialogs: ((end: End) => void)[] = [];
let endOpenDialog: End | undefined;

function openFirst(): void {
  const end: End = (answer) => {
    // A dialog that is opened again dismisses the one that stood there before, which is no answer.
    if (end === endOpenDialog) {
      dialogs.shift();
      openFirst();
      answer?.();
    }
  };
  endOpenDialog = end;
  dialogs[0]?.(end);
}

function openInTurn(dialog: (end: End) => void): void {
  if (dialogs.push(dialog) === 1) {
    openFirst();
  }
}

// Android drops a dialog that is made in the background.
appLifecycle.onStateChange((state) => state === "active" && openFirst());

export const androidAlerts: Alerts = {
  alert(title, message, buttons = [{ text: "OK" }], options = {}) {
    const cancel = buttons.find(({ style }) => style === "cancel");
    // The Back button answers as the one that cancels, and so does a touch beside the alert.
    const { cancelable = cancel !== undefined, onDismiss = cancel?.onPress } = options;
    openInTurn((end) =>
      Alert.alert(
        title,
        message,
        buttons.map((button) => ({ ...button, onPress: () => end(button.onPress) })),
        { cancelable, onDismiss: () => end(cancelable ? onDismiss : undefined) },
      ),
    );
  },
  showActionSheet({ title, options, cancelButtonIndex }, onSelect) {
    const lists = TurboModuleRegistry.getEnforcing<ListDialogs>("DialogManagerAndroid");
    openInTurn((end) => {
      const dismiss = () => end(() => onSelect(cancelButtonIndex));
      lists.showAlert({ title, items: [...options], cancelable: true }, dismiss, (action, pressed) =>
        action === lists.getConstants().buttonClicked ? end(() => onSelect(pressed)) : dismiss(),
      );
    });
  },
};
