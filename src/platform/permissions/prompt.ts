import { openDialog } from "../browser/dialog.ts";
import { controls } from "../browser/simulation.ts";
import type { ControlledPermission } from "../controls.ts";
import { settingsTexts } from "./settingsTexts.ts";
import type { PermissionStatus } from "./types.ts";

/** Stands for the phone's own question when the controls say that it was not answered yet. */
export function askPerson(permission: ControlledPermission): Promise<PermissionStatus> {
  const texts = settingsTexts();
  return new Promise((resolve) => {
    const answer = (status: PermissionStatus) => () => {
      controls.setPermission(permission, status);
      resolve(status);
    };
    openDialog({
      title: texts.names[permission],
      message: texts.question,
      actions: [
        { text: texts.blocked, onPress: answer("blocked") },
        { text: texts.granted, emphasis: "primary", onPress: answer("granted") },
      ],
      onDismiss: () => resolve("denied"),
    });
  });
}
