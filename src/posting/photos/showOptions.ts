import { _ } from "src/core";
import { alerts } from "src/platform/alerts";

export interface SheetOption {
  title: string;
  action: () => void;
}

/** An action sheet of the options and "Cancel". */
export function showOptions(options: readonly SheetOption[]): void {
  alerts.showActionSheet(
    { options: [...options.map(({ title }) => title), _("Cancel")], cancelButtonIndex: options.length },
    (index = options.length) => options[index]?.action(),
  );
}
