import { _ } from "src/core";
import { Toast } from "./Toast";

/** Says what could not be kept. Hardly anything but a full device keeps the app from storing. */
export const tellNotSaved = (text1: string): void =>
  Toast.show({ type: "error", text1, text2: _("Your device may have no space left.") });

/** For what is stored again and again: only the first of several failures in a row is told. */
export function createStorageNotice(getText: () => string): (isStored: boolean) => void {
  let isTold = false;
  return (isStored) => {
    if (!isStored && !isTold) {
      tellNotSaved(getText());
    }
    isTold = !isStored;
  };
}
