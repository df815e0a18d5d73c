import { openDialog } from "../browser/dialog.ts";
import { simulation } from "../browser/simulation.ts";
import { systemTexts } from "../browser/texts.ts";
import { PRESENCE_CANCELLED_MESSAGE, type UserPresence } from "./types.ts";

/** Stands for the phone's fingerprint or face prompt. */
function askForPresence(title: string): Promise<boolean> {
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

/** Rejects when the person dismisses the prompt; null where nothing can tell who is there. */
export const confirmPresence: ((presence: UserPresence) => Promise<void>) | null = async ({
  promptTitle,
}) => {
  const answer = simulation.settings.get().presence;
  const confirmed = answer ? answer === "accept" : await askForPresence(promptTitle);
  if (!confirmed) {
    throw new Error(PRESENCE_CANCELLED_MESSAGE);
  }
};
