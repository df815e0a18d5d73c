import { openDialog } from "../browser/dialog.ts";
import { systemTexts } from "../browser/texts.ts";

/** A desktop often has nothing that takes "tel:" or "sms:" and gives no sign of it, so the number is shown first. */
export function showNumber(url: string, proceed: () => void): void {
  const texts = systemTexts();
  const { protocol, pathname: number } = new URL(url);
  openDialog({
    title: number,
    shape: "sheet",
    actions: [
      { text: protocol === "tel:" ? texts.call : texts.sendMessage, emphasis: "primary", onPress: proceed },
      { text: texts.cancel, apart: true },
    ],
    onDismiss: () => undefined,
  });
}
