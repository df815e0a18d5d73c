import { ofDevice } from "../backButton/presses.ts";
import dialogStyles from "./dialog.css?inline";
import { type IconName, icons } from "./icons.ts";

interface DialogAction {
  text: string;
  onPress?: () => void;
  emphasis?: "primary" | "destructive";
  /** Where none does, the first action takes it. */
  takesFocus?: boolean;
  /** The action stands apart below the others, as "Cancel" does in a sheet. */
  apart?: boolean;
}

interface DialogContent {
  title?: string;
  message?: string;
  icon?: IconName;
  /** Anything between the message and the actions. */
  body?: HTMLElement;
  actions: readonly DialogAction[];
  /** "sheet" rises from the bottom with one action below the other. */
  shape?: "box" | "sheet";
  /** Called when the person leaves without choosing, also by a press beside the dialog. */
  onDismiss?: () => void;
  /** The same for Escape and Back alone. Without either, only an action closes the dialog. */
  onEscape?: () => void;
}

let count = 0;

export function addDialogStyles(): void {
  if (!document.getElementById("device-dialog-styles")) {
    const style = document.createElement("style");
    style.id = "device-dialog-styles";
    style.textContent = dialogStyles;
    document.head.append(style);
  }
}

function createText(tag: "h2" | "p", id: string, text: string): HTMLElement {
  const element = document.createElement(tag);
  element.id = id;
  element.textContent = text;
  return element;
}

function createButton(
  { text, emphasis, takesFocus, apart }: DialogAction,
  choose: () => void,
): HTMLButtonElement {
  const button = document.createElement("button");
  button.type = "button";
  button.textContent = text;
  button.autofocus = takesFocus === true;
  button.dataset.emphasis = emphasis ?? "";
  button.toggleAttribute("data-apart", apart === true);
  button.addEventListener("click", choose);
  return button;
}

/** As "More options: Blue sofa". */
function nameByOpener(dialog: HTMLElement): void {
  const opener = document.activeElement;
  if (opener && opener !== document.body) {
    opener.id ||= `device-dialog-${count}-opener`;
    dialog.setAttribute("aria-labelledby", opener.id);
  }
}

/**
 * A dialog above everything else in the page. The browser's own modal dialog keeps the focus inside and gives it back at the
 * end. Answers a function that closes it without a choice.
 */
export function openDialog(content: DialogContent): () => void {
  const { title, message, icon, body, actions, shape = "box", onDismiss, onEscape } = content;
  const onLeave = onDismiss ?? onEscape;
  addDialogStyles();
  count += 1;
  const [titleId, messageId] = [`device-dialog-${count}-title`, `device-dialog-${count}-message`];
  const dialog = document.createElement("dialog");
  dialog.className = `device-dialog device-dialog-${shape}`;
  dialog.setAttribute("role", shape === "box" ? "alertdialog" : "dialog");

  const close = () => {
    stopIntercepting();
    dialog.removeEventListener("close", reopen);
    dialog.close();
    dialog.remove();
  };
  const leave = () => {
    if (onLeave) {
      close();
      onLeave();
    }
  };
  // A browser may insist on closing a dialog; one that asks for a choice comes back.
  const reopen = () => (onLeave ? leave() : dialog.showModal());
  const stopIntercepting = ofDevice.add(() => {
    leave();
    return true;
  });

  const text = document.createElement("div");
  text.className = "device-dialog-text";
  if (icon) {
    text.insertAdjacentHTML("beforeend", icons[icon]);
  }
  if (title) {
    text.append(createText("h2", titleId, title));
    dialog.setAttribute("aria-labelledby", titleId);
  }
  if (message) {
    text.append(createText("p", messageId, message));
    dialog.setAttribute(title ? "aria-describedby" : "aria-labelledby", messageId);
  }
  if (!title && !message) {
    nameByOpener(dialog);
  }
  const buttons = document.createElement("div");
  buttons.className = "device-dialog-actions";
  buttons.append(
    ...actions.map((action) =>
      createButton(action, () => {
        close();
        action.onPress?.();
      }),
    ),
  );
  dialog.append(...(text.childElementCount > 0 ? [text] : []), ...(body ? [body] : []), buttons);

  dialog.addEventListener("cancel", (event) => {
    event.preventDefault();
    leave();
  });
  dialog.addEventListener("close", reopen);
  // A press beside counts at its end, or it would go on to what lies below. One that began before the dialog opened, and the
  // second of two quick ones, belong to the opener.
  let beganBeside = false;
  dialog.addEventListener("pointerdown", ({ target }) => {
    beganBeside = target === dialog;
  });
  dialog.addEventListener("click", ({ target, detail }) => {
    if (beganBeside && target === dialog && detail < 2 && onDismiss) {
      leave();
    }
  });
  // The app's own overlays below would take the Tab key for theirs.
  dialog.addEventListener("keydown", (event) => event.stopPropagation());
  document.body.append(dialog);
  dialog.showModal();
  return close;
}
