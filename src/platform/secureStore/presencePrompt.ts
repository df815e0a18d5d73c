import { openDialog } from "../browser/dialog.ts";
import { systemTexts } from "../browser/texts.ts";

/** Stands for the phone's fingerprint or face prompt. */
export function askForPresence(title: string): Promise<boolean> {
  const texts = systemTexts();
  return new Promise((resolve) => {
    openDialog({
      title,
      message: texts.confirmPresence,
      icon: "fingerprint",
      actions: [
        { text: texts.cancel, onPress: () => resolve(false) },
        { text: texts.confirm, emphasis: "primary", onPress: () => resolve(true) },
      ],
      onDismiss: () => resolve(false),
    });
  });
}
