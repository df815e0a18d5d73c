import { _ } from "src/core";
import { alerts } from "src/platform/alerts";
import { keyboard } from "src/platform/keyboard";

export interface SheetOption {
  title: string;
  action: () => void;
}

/** An action sheet of the options and "Cancel". */
export function showOptions(options: readonly SheetOption[]): void {
  const open = () =>
    alerts.showActionSheet(
      { options: [...options.map(({ title }) => title), _("Cancel")], cancelButtonIndex: options.length },
      (index = options.length) => options[index]?.action(),
    );
  if (keyboard.getHeight() > 0) {
    // An iPhone would open it again after the sheet, and the form would leave the photos for the field.
    keyboard.dismiss();
    requestAnimationFrame(open);
  } else {
    open();
  }
}
