import { openDialog } from "../browser/dialog.ts";
import { systemTexts } from "../browser/texts.ts";
import type { AlertButton, Alerts } from "./types.ts";

export type * from "./types.ts";

export const alerts: Alerts = {
  alert(title, message, buttons, options) {
    const shown: readonly AlertButton[] = buttons?.length ? buttons : [{ text: systemTexts().ok }];
    const cancel = shown.find(({ style }) => style === "cancel");
    const harmless = shown.find(({ isPreferred }) => isPreferred) ?? cancel;
    openDialog({
      title,
      message,
      actions: shown.map((button) => ({
        text: button.text,
        onPress: button.onPress,
        emphasis: button.style === "destructive" ? "destructive" : undefined,
        takesFocus: button === harmless,
      })),
      onEscape: cancel && options?.cancelable !== false ? () => cancel.onPress?.() : undefined,
      onDismiss: options?.cancelable ? () => options.onDismiss?.() : undefined,
    });
  },
  showActionSheet({ title, message, options, cancelButtonIndex, destructiveButtonIndex }, onSelect) {
    const actions = options.map((text, index) => ({
      text,
      onPress: () => onSelect(index),
      emphasis: index === destructiveButtonIndex ? ("destructive" as const) : undefined,
      apart: index === cancelButtonIndex,
    }));
    openDialog({
      title,
      message,
      shape: "sheet",
      actions: actions.toSorted((one, other) => Number(one.apart) - Number(other.apart)),
      onDismiss: () => onSelect(cancelButtonIndex),
    });
  },
};
