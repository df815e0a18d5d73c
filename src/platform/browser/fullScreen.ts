import { ofDevice } from "../backButton/presses.ts";
import { addDialogStyles } from "./dialog.ts";

/** A black dialog over the whole page, for taking and cutting pictures. Answers a function that closes it. */
export function openFullScreen(
  label: string,
  content: readonly HTMLElement[],
  onDismiss: () => void,
): () => void {
  addDialogStyles();
  const dialog = document.createElement("dialog");
  dialog.className = "device-dialog device-dialog-full";
  dialog.setAttribute("aria-label", label);
  dialog.append(...content);
  const close = () => {
    stopIntercepting();
    dialog.removeEventListener("close", dismiss);
    dialog.close();
    dialog.remove();
  };
  const dismiss = () => {
    close();
    onDismiss();
  };
  const stopIntercepting = ofDevice.add(() => {
    dismiss();
    return true;
  });
  dialog.addEventListener("close", dismiss);
  // The app's own overlays below would take the Tab key for theirs.
  dialog.addEventListener("keydown", (event) => event.stopPropagation());
  document.body.append(dialog);
  dialog.showModal();
  return close;
}

export function createFullScreenButton(
  text: string,
  onPress: () => void,
  look?: "shutter",
): HTMLButtonElement {
  const button = document.createElement("button");
  button.type = "button";
  button.addEventListener("click", onPress);
  if (look) {
    button.className = `device-${look}`;
    button.setAttribute("aria-label", text);
  } else {
    button.textContent = text;
  }
  return button;
}

export function createFooter(...content: readonly HTMLElement[]): HTMLElement {
  const footer = document.createElement("footer");
  footer.append(...content);
  return footer;
}
